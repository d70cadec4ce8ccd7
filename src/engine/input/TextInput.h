#pragma once

#include "base/objects/Ref.h"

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

// Takes what the player types.
class ITextReceiver
{
public:
    virtual ~ITextReceiver() = default;
    virtual void OnType(std::string_view letters) = 0;
    // Deletes the last letter.
    virtual void OnErase() = 0;
    virtual void OnTab() {}
    virtual void OnFocusLost(EditEnd end) = 0;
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
    void Erase();
    void Tab();
    void Finish(EditEnd end);
    // Call this when a finger goes down. The node is null if it hits none.
    void NotifyPress(const Node* pressed);

private:
    Ref<ITextReceiver> _receiver;
};
