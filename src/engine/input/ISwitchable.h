#pragma once

// A control that can be switched off: it still takes touches but does nothing.
class ISwitchable
{
public:
    virtual ~ISwitchable() = default;
    virtual bool IsInteractable() const = 0;
};
