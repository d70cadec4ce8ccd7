#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Geometry.h"
#include "base/objects/Ref.h"

#include <string>
#include <string_view>

class Node;

// Why the player has stopped typing.
enum class EditEnd
{
    Enter,
    // A press beside the field, or another field has taken over.
    Elsewhere,
    // The back key or Escape.
    Back,
    // The game has ended it, or the field was switched off.
    Closed,
};

// A key that moves the cursor or deletes. All selects the whole text.
ENUM(EditKey, Left, Right, Up, Down, Home, End, Backspace, Delete, All)

// How a key acts while Ctrl or Shift is held.
struct EditMode
{
    // Home and End then lead to the ends of the whole text.
    bool IsByWord = false;
    bool IsSelecting = false;
};

// Takes what the player types.
class ITextReceiver
{
public:
    virtual ~ITextReceiver() = default;
    virtual void OnType(std::string_view letters) = 0;
    // Types letters in place of the selection, and selects them: they may still change. Returns false, and changes
    // nothing, if it takes none of them.
    virtual bool OnCompose(std::string_view letters) = 0;
    virtual void OnEdit(EditKey key, EditMode mode) = 0;
    // What the player may copy.
    virtual std::string Selection() const = 0;
    virtual void OnTab() {}
    virtual void OnFocusLost(EditEnd end) = 0;
    // Where it stands: its lower left corner, in world coordinates.
    virtual Vec2 Corner() const = 0;
    // Whether the player can press this node without ending the typing.
    virtual bool KeepsFocusAt(const Node& pressed) const = 0;
};

// Hands typed letters to the field that was tapped last. The window reports them here.
class TextInput : public Object
{
public:
    // Whether a field is waiting for text. The system shows its keyboard as long as this is true.
    bool IsWanted() const { return bool(_receiver); }

    void SetReceiver(ITextReceiver& receiver);
    bool IsReceiver(const ITextReceiver& receiver) const { return _receiver == &receiver; }

    void Type(std::string_view letters);
    // Takes the letters that an input method shows while the next key may still change them. They are part of the text.
    void Compose(std::string_view letters);
    // Makes these letters final, because the player does something else. Returns false if there are none.
    bool KeepComposed();
    void Edit(EditKey key, EditMode mode = {});
    std::string Selection() const { return _receiver ? _receiver->Selection() : ""; }
    Vec2 Corner() const { return _receiver ? _receiver->Corner() : Vec2{}; }
    void Tab();
    void Finish(EditEnd end);
    // Call this when a finger goes down. The node is null if it hits none.
    void NotifyPress(const Node* pressed);

private:
    Ref<ITextReceiver> _receiver;
    std::string _composed;
    // What the input method has yet to type, although the field has already taken or refused it.
    std::string _kept;
};
