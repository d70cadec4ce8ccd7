#pragma once

#include "base/objects/Object.h"

#include <string>

// The text that the player can paste into other programs.
class IClipboard
{
public:
    virtual ~IClipboard() = default;

    virtual void SetText(const std::string& text) = 0;
    virtual std::string Text() const = 0;
};

class DesktopClipboard : public Object, public IClipboard
{
public:
    void SetText(const std::string& text) override;
    std::string Text() const override;
};
