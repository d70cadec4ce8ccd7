#pragma once

#include "base/tasks/Task.h"

#include <string>

class Files;
class IScreenCapture;

// Keeps pictures of the game among the player's files. All paths are relative to those.
class ScreenshotManager : public Object
{
public:
    ScreenshotManager(const Files& files, IScreenCapture& capture) : _files(files), _capture(capture) {}

    // Makes the folder and answers its path.
    std::string CreateScreenshotStorage(const std::string& directoryName, const std::string& baseDirectoryName) const;
    static std::string GetDirectoryPath(const std::string& directoryName, const std::string& baseDirectoryName);
    void EnsureDirectoryCreated(const std::string& path) const;

    // Writes a PNG file at the end of this frame.
    Task<> TakeScreenshot(std::string fileName, std::string directoryPath);

private:
    const Files& _files;
    IScreenCapture& _capture;
};
