#pragma once

#include "services/desktop/Clipboard.h"

#include <filesystem>

struct SharedContent
{
    std::filesystem::path File;
    // Such as "image/png".
    std::string Type;
    std::string Text;
    std::string Subject;
};

// The system's dialog in which the player chooses with whom to share something.
class IShareSheet
{
public:
    virtual ~IShareSheet() = default;
    virtual void Share(const SharedContent& content) = 0;
};

// A desktop has no such dialog, so the text goes to the clipboard, and the picture stays in its file.
class LocalShareSheet : public Object, public IShareSheet
{
public:
    explicit LocalShareSheet(IClipboard& clipboard) : _clipboard(clipboard) {}

    void Share(const SharedContent& content) override { _clipboard.SetText(content.Text); }

private:
    IClipboard& _clipboard;
};
