#pragma once

#include "base/tasks/Task.h"

#include <string>

class Files;
class IScreenCapture;

// Saves screenshots in the folder of the player's files. All paths are relative to it.
class ScreenshotManager : public Object
{
public:
    ScreenshotManager(const Files& files, IScreenCapture& capture) : _files(files), _capture(capture) {}

    // Creates the folder and returns its path.
    std::string CreateScreenshotStorage(const std::string& directoryName, const std::string& baseDirectoryName) const;
    static std::string GetDirectoryPath(const std::string& directoryName, const std::string& baseDirectoryName);
    void EnsureDirectoryCreated(const std::string& path) const;

    // Writes a PNG file at the end of this frame.
    Task<> TakeScreenshot(std::string fileName, std::string directoryPath);

private:
    const Files& _files;
    IScreenCapture& _capture;
};
