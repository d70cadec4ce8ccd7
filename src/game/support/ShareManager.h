#pragma once

#include "base/objects/Object.h"

#include <optional>
#include <string>

class App;
class Device;
class Files;
class IScreenCapture;
class IShareSheet;
class LocalizationUtils;

class IShareImageInterface
{
public:
    virtual ~IShareImageInterface() = default;

    // The image is the bytes of a PNG file.
    virtual void ShareImage(
        const std::string& image, const std::string& shareText, const std::string& shareLink,
        const std::string& subject) = 0;
};

// Writes the picture to a file and opens the system's share sheet with it.
class ShareImageAndroid : public Object, public IShareImageInterface
{
public:
    ShareImageAndroid(const Files& files, IShareSheet& sheet) : _files(files), _sheet(sheet) {}

    void ShareImage(
        const std::string& image, const std::string& shareText, const std::string& shareLink,
        const std::string& subject) override;

private:
    const Files& _files;
    IShareSheet& _sheet;
};

// Lets the player show the puzzle to friends. No screen offers it yet.
class ShareManager : public Object
{
public:
    ShareManager(
        const App& app, IScreenCapture& capture, IShareImageInterface& share, const Device& device,
        const LocalizationUtils& texts)
        : _app(app),
          _capture(capture),
          _share(share),
          _device(device),
          _texts(texts)
    {
    }

    void AskFriends();
    // The whole window, scaled to this size, as the bytes of a PNG file. Nothing for an empty size.
    std::optional<std::string> TakeScreenshot(int width, int height);

private:
    const App& _app;
    IScreenCapture& _capture;
    IShareImageInterface& _share;
    const Device& _device;
    const LocalizationUtils& _texts;
};
