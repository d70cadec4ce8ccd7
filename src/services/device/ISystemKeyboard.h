#pragma once

#include <string>

struct KeyboardOptions
{
    // The text that the field contains at first.
    std::string Text;
    std::string Placeholder;
    // In UTF-16 units; 0 means any length.
    size_t Limit = 0;
    bool IsMultiline = false;
    bool IsSecure = false;
    // Only phones correct what the player types.
    bool Autocorrects = true;
};

enum class KeyboardStatus
{
    Visible,
    // The player has sent the text.
    Done,
    Canceled,
};

// The system's keyboard with a text field of its own. There are no events: check its state in every frame.
class ISystemKeyboard
{
public:
    virtual ~ISystemKeyboard() = default;

    // It is visible from this call on.
    virtual void Open(const KeyboardOptions& options) = 0;
    // Has the same effect as if the player had cancelled. Does nothing if the keyboard is not open.
    virtual void Close() = 0;

    bool IsVisible() const { return Status() == KeyboardStatus::Visible; }
    // Both keep their last value after the keyboard has closed.
    virtual KeyboardStatus Status() const = 0;
    virtual std::string Text() const = 0;
    // How much of the screen it covers from the lower edge, in canvas units; 0 while it is closed.
    virtual float Height() const = 0;
};
