#include "game/support/ScreenshotManager.h"

#include "engine/frame/Wait.h"
#include "engine/resources/Files.h"
#include "services/desktop/ScreenCapture.h"

std::string ScreenshotManager::CreateScreenshotStorage(
    const std::string& directoryName, const std::string& baseDirectoryName) const
{
    const std::string path = GetDirectoryPath(directoryName, baseDirectoryName);
    EnsureDirectoryCreated(path);
    return path;
}

std::string ScreenshotManager::GetDirectoryPath(const std::string& directoryName, const std::string& baseDirectoryName)
{
    return (std::filesystem::path(baseDirectoryName) / directoryName).generic_string();
}

void ScreenshotManager::EnsureDirectoryCreated(const std::string& path) const
{
    std::filesystem::create_directories(_files.PathOf(path));
}

Task<> ScreenshotManager::TakeScreenshot(std::string fileName, std::string directoryPath)
{
    co_await Wait::EndOfFrame();
    _capture.SavePicture(_files.PathOf(GetDirectoryPath(fileName, directoryPath)));
}
