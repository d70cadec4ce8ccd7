#pragma once

#include "base/objects/Ref.h"

#include <string_view>

class Node;

// Why somebody does not type any more.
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
    // Takes the last letter back.
    virtual void OnErase() = 0;
    virtual void OnTab() {}
    virtual void OnFocusLost(EditEnd end) = 0;
    // A press on this node does not end the typing.
    virtual bool KeepsFocusAt(const Node& pressed) const = 0;
};

// Hands typed letters to the field that was tapped last. The window reports them here.
class TextInput : public Object
{
public:
    // The system shows its keyboard as long as somebody wants to read.
    bool IsWanted() const { return bool(_receiver); }

    void SetReceiver(ITextReceiver& receiver);
    bool IsReceiver(const ITextReceiver& receiver) const { return _receiver == &receiver; }

    void Type(std::string_view letters);
    void Erase();
    void Tab();
    void Finish(EditEnd end);
    // A finger has come down on this node, or on none.
    void NotifyPress(const Node* pressed);

private:
    Ref<ITextReceiver> _receiver;
};
