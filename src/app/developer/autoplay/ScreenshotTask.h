#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class MyDtTime;
class PlayerSettings;
class ScreenshotManager;

// A task that can keep a picture of everything that it meets.
class ScreenshotTask : public AutoCompleteTask
{
public:
    void Construct(ScreenshotManager& screenshots, PlayerSettings& player, const MyDtTime& time);

protected:
    ScreenshotTask(const MainGameAutoCompleteConfig& config, const ScreenshotTaskSettings& settings)
        : AutoCompleteTask(settings),
          _config(config),
          _screenshotSettings(settings)
    {
    }

    // One for each day, session and language.
    void CreateScreenshotDirectory();
    // Ends at once while screenshots are switched off.
    Task<> TakeScreenshot(std::string fileName, CancelToken token);

    PlayerSettings* _playerSettings = nullptr;

private:
    const MainGameAutoCompleteConfig& _config;
    const ScreenshotTaskSettings& _screenshotSettings;
    ScreenshotManager* _screenshots = nullptr;
    const MyDtTime* _time = nullptr;
    std::string _directoryPath;
    int _counter = 0;
};
