#pragma once

#include <string>

struct KeyboardOptions
{
    // What stands in it at first.
    std::string Text;
    std::string Placeholder;
    // In UTF-16 units; 0 means any length.
    size_t Limit = 0;
    bool IsMultiline = false;
    bool IsSecure = false;
    // Only phones correct.
    bool Autocorrects = true;
};

enum class KeyboardStatus
{
    Visible,
    // The player has sent the text.
    Done,
    Canceled,
};

// The keyboard of the system with a line of its own to write in. Whoever opens it looks at it frame by frame.
class ISystemKeyboard
{
public:
    virtual ~ISystemKeyboard() = default;

    // It is visible from this call on.
    virtual void Open(const KeyboardOptions& options) = 0;
    // As if the player had cancelled; harmless when it is not open.
    virtual void Close() = 0;

    bool IsVisible() const { return Status() == KeyboardStatus::Visible; }
    // Both stay as they are after it has closed.
    virtual KeyboardStatus Status() const = 0;
    virtual std::string Text() const = 0;
    // How much of the screen it covers from the lower edge, in canvas units; 0 while it is closed.
    virtual float Height() const = 0;
};
