#include "app/developer/autoplay/ScreenshotTask.h"

#include "base/text/Format.h"
#include "engine/frame/Wait.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/support/ScreenshotManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

void ScreenshotTask::CreateScreenshotDirectory()
{
    const std::string session = Format(
        "{0:dd-MM-yyyy}_{1}_{2}", _time->Now(), _sessions->TodayStartSessionCount.Get(),
        _playerSettings->LocaleName.Get());
    _directoryPath = _screenshots->CreateScreenshotStorage(
        session + "/" + _screenshotSettings.ScreenshotFolderName, _config.BaseDirectoryName);
}

Task<> ScreenshotTask::TakeScreenshot(std::string fileName, CancelToken token)
{
    if (!_screenshotSettings.IsScreenshotEnabled)
        co_return;
    co_await Wait::Seconds(_screenshotSettings.ScreenshotDelay, token);
    _screenshots->TakeScreenshot(Format("{0}-{1}.png", ++_counter, fileName), _directoryPath);
}
