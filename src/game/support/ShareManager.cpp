#include "game/support/ShareManager.h"

#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "engine/app/App.h"
#include "engine/drawing/PictureFile.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/desktop/ScreenCapture.h"
#include "services/desktop/ShareSheet.h"
#include "services/device/DeviceInfo.h"

namespace
{
constexpr const char* SharedPictureName = "share_screenshot.png";
}

void ShareImageAndroid::ShareImage(
    const std::string& image, const std::string& shareText, const std::string& shareLink, const std::string& subject)
{
    const std::filesystem::path file = _files.PathOf(SharedPictureName);
    std::filesystem::create_directories(file.parent_path());
    _files.Write(SharedPictureName, image);
    _sheet.Share({.File = file, .Type = "image/png", .Text = shareText + shareLink, .Subject = subject});
}

void ShareManager::AskFriends()
{
    const std::optional<std::string> picture = TakeScreenshot(int(_app.WindowSize().X), int(_app.WindowSize().Y));
    if (!picture || !DeviceInfo(_device).IsAndroid())
        return;
    _share.ShareImage(
        *picture, _texts.LocalizedString("Share.AskFriends.Text"),
        _texts.LocalizedString("Share.AskFriends.Link.Android", _device.ApplicationIdentifier),
        _texts.LocalizedString("Share.AskFriends.Subject"));
}

std::optional<std::string> ShareManager::TakeScreenshot(int width, int height)
{
    if (width < 1 || height < 1)
        return std::nullopt;
    const TemporaryFolder folder;
    const std::filesystem::path file = folder.Path() / SharedPictureName;
    _capture.SavePicture(file);
    ResizePictureFile(file, width, height);
    return ReadWholeFile(file);
}
