#pragma once

#include "base/tasks/Task.h"
#include "game/play/BaseGameController.h"
#include "game/play/finish/CompleteGameInfo.h"

class DailyMechanicsGameManager;
class EventMechanicsManager;
class GameHeader;
class GameLevelController;
class GameRouterController;
class LevelInfoFactory;
class MainLevelFinalScreenController;
class MainLevelPlayerSettings;
class MainLevelPostProcessService;
class MainLevelProgress;
class MainLevelReports;
class PlayerSettings;
class RouletteGameButtonView;
class WordsListController;

// Main levels: one follows the other through the packs.
class MainGameController : public BaseGameController
{
public:
    ::GameType GameType() const override { return ::GameType::Base; }
    void Setup() override;
    std::unique_ptr<LevelInfo> SetupLevelInfo() override;
    void StartGame() override;
    void OnWordAlreadyFound(const std::string& word) override;
    void SaveProgress() override;
    LevelCompleteEventData GetCompleteEventData() override;
    void CompleteGame(bool isLevelStarted, Callback<> onComplete) override;
    void HideFinalScreen(Callback<> onHide) override;
    void OnBack(Callback<> onGameViewHide) override;
    void ResetController() override;

    void OnUpdate(float seconds) override;
    void OnPause(bool isPaused) override;

private:
    Task<> ShowFinalScreen(Callback<> onComplete);
    void ApplyPlayingTime();

    Service<LevelInfoFactory> _levels;
    Service<MainLevelProgress> _progress;
    Service<MainLevelReports> _reports;
    Service<PlayerSettings> _player;
    Service<MainLevelPlayerSettings> _settings;
    Service<MainLevelPostProcessService> _postProcess;
    Service<GameLevelController> _levelController;
    Service<GameRouterController> _router;
    Service<WordsListController> _words;
    Service<GameHeader> _header;
    Service<MainLevelFinalScreenController> _finalScreen;
    Service<DailyMechanicsGameManager> _dailyMechanics;
    Service<EventMechanicsManager> _eventMechanics;
    Service<RouletteGameButtonView> _roulette;

    Ref<LevelInfo> _level;
    CompleteGameInfo _completeGameInfo;
    // Seconds played that are not yet part of the saved PlayingLevelTime.
    float _playingLevelTime = 0;
};
