#pragma once

#include "app/developer/autoplay/ScreenshotTask.h"

class DisableInteractionTask;
class GameLevelController;
class LevelEvents;
class RewardChestMechanicController;
class RewardScreenController;

// Collects every chest without paying or watching a video, and continues from the final screen to the next level.
class ContinueMainGameTask : public ScreenshotTask
{
public:
    explicit ContinueMainGameTask(const MainGameAutoCompleteConfig& config)
        : ScreenshotTask(config, config.ContinueMainGameTaskSettings),
          _settings(config.ContinueMainGameTaskSettings)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    void OnLevelComplete();
    void OnFinalScreenShown();
    void OnLevelStart() { _finalScreenCancellation.Cancel(); }
    Task<> ContinueMainGame(CancelToken token);
    // Runs all the time, because reward screens open before the final screen is complete, and also from dialogs of
    // events.
    Task<> ConfirmRewardScreens(CancelToken token);
    RewardScreenController* FindRewardScreen() const;

    const ContinueMainGameTaskSettings& _settings;
    Service<GameLevelController> _levels;
    Service<LevelEvents> _events;
    Service<RewardChestMechanicController> _chests;
    Service<DisableInteractionTask> _interaction;
    CancelToken _token;
    CancelSource _finalScreenCancellation;
};
