#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class MyDtTime;
class PlayerSettings;
class ScreenshotManager;
class SessionPlayerSettings;

// A task that can save a screenshot of everything that it handles.
class ScreenshotTask : public AutoCompleteTask
{
protected:
    ScreenshotTask(const MainGameAutoCompleteConfig& config, const ScreenshotTaskSettings& settings)
        : AutoCompleteTask(settings),
          _config(config),
          _screenshotSettings(settings)
    {
    }

    // Creates one folder for each day, session and language.
    void CreateScreenshotDirectory();
    // Ends at once while screenshots are switched off.
    Task<> TakeScreenshot(std::string fileName, CancelToken token);

    Service<PlayerSettings> _playerSettings;
    Service<SessionPlayerSettings> _sessions;

private:
    const MainGameAutoCompleteConfig& _config;
    const ScreenshotTaskSettings& _screenshotSettings;
    Service<ScreenshotManager> _screenshots;
    Service<const MyDtTime> _time;
    std::string _directoryPath;
    int _counter = 0;
};
