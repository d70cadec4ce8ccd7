#pragma once

#include "base/tasks/Task.h"
#include "game/main/CompleteGameInfo.h"
#include "game/play/BaseGameController.h"

class DailyMechanicsGameManager;
class EventMechanicsManager;
class GameHeader;
class GameLevelController;
class GameRouterController;
class LevelInfoFactory;
class MainLevelFinalScreenController;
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
    void Construct(
        LevelInfoFactory& levels, MainLevelProgress& progress, MainLevelReports& reports, PlayerSettings& player,
        MainLevelPostProcessService& postProcess, GameLevelController& levelController, GameRouterController& router,
        WordsListController& words, GameHeader& header, MainLevelFinalScreenController& finalScreen,
        DailyMechanicsGameManager& dailyMechanics, EventMechanicsManager& eventMechanics,
        RouletteGameButtonView& roulette);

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

    LevelInfoFactory* _levels = nullptr;
    MainLevelProgress* _progress = nullptr;
    MainLevelReports* _reports = nullptr;
    PlayerSettings* _player = nullptr;
    MainLevelPostProcessService* _postProcess = nullptr;
    GameLevelController* _levelController = nullptr;
    GameRouterController* _router = nullptr;
    WordsListController* _words = nullptr;
    GameHeader* _header = nullptr;
    MainLevelFinalScreenController* _finalScreen = nullptr;
    DailyMechanicsGameManager* _dailyMechanics = nullptr;
    EventMechanicsManager* _eventMechanics = nullptr;
    RouletteGameButtonView* _roulette = nullptr;

    Ref<LevelInfo> _level;
    CompleteGameInfo _completeGameInfo;
    // Since the level began or went on after a pause.
    float _playingLevelTime = 0;
};
