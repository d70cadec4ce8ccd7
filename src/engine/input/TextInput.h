#pragma once

#include "base/objects/Ref.h"

#include <string_view>

// Takes what the player types.
class ITextReceiver
{
public:
    virtual ~ITextReceiver() = default;
    virtual void OnType(std::string_view letters) = 0;
    // Takes the last letter back.
    virtual void OnErase() = 0;
    virtual void OnFocusLost() = 0;
};

// Hands typed letters to the field that was tapped last. The window reports them here.
class TextInput : public Object
{
public:
    // The system shows its keyboard as long as somebody wants to read.
    bool IsWanted() const { return bool(_receiver); }

    void SetReceiver(ITextReceiver* receiver)
    {
        if (_receiver == receiver)
            return;
        const Ref<ITextReceiver> before = std::exchange(_receiver, receiver);
        if (before)
            before->OnFocusLost();
    }
    bool IsReceiver(const ITextReceiver& receiver) const { return _receiver == &receiver; }

    void Type(std::string_view letters)
    {
        if (_receiver)
            _receiver->OnType(letters);
    }
    void Erase()
    {
        if (_receiver)
            _receiver->OnErase();
    }
    // The enter key, or the keyboard was closed.
    void Finish() { SetReceiver(nullptr); }

private:
    Ref<ITextReceiver> _receiver;
};
