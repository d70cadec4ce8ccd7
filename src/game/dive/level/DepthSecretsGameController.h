#pragma once

#include "game/dive/level/DepthSecretsFinalScreenController.h"
#include "game/play/BaseGameController.h"

class BiAnalyticsHelper;
class DepthSecretsLevelInfo;
class DepthSecretsPlayerSettings;
class EventMechanicsManager;
class GameHeader;
class LevelInfoFactory;
class MyDtTime;
class PlayerProgressSettings;
class RouletteGameButtonView;
class SyncController;
class TournamentController;
class WordsListController;

// Records everything that the player gets for a completed crossword, before any of it is shown.
class DepthSecretsLevelProgress : public Object
{
public:
    DepthSecretsLevelProgress(
        DepthSecretsLevelPassedHandler& passedHandler, const DepthSecretsProgressViewModelFactory& viewModels,
        DepthSecretsPlayerSettings& settings, PlayerProgressSettings& progress, TournamentController& tournament,
        SyncController& sync, const MyDtTime& time, AppAnalytics& analytics)
        : _passedHandler(passedHandler),
          _viewModels(viewModels),
          _settings(settings),
          _progress(progress),
          _tournament(tournament),
          _sync(sync),
          _time(time),
          _analytics(analytics)
    {
    }

    DepthSecretsReceipt Complete(LevelInfo& level);

private:
    DepthSecretsLevelPassedHandler& _passedHandler;
    const DepthSecretsProgressViewModelFactory& _viewModels;
    DepthSecretsPlayerSettings& _settings;
    PlayerProgressSettings& _progress;
    TournamentController& _tournament;
    SyncController& _sync;
    const MyDtTime& _time;
    AppAnalytics& _analytics;
};

// Plays the crosswords of the dive. Where words cross, a found word also opens the slot of the other one. Helpers do
// that by themselves.
class DepthSecretsGameController : public BaseGameController
{
public:
    static DepthSecretsGameController& Build(Node& parent);

    ::GameType GameType() const override { return ::GameType::Crossword; }
    void Setup() override;
    std::unique_ptr<LevelInfo> SetupLevelInfo() override;
    void StartGame() override;
    void OnWordGuessed(const std::string& word) override;
    void OnWordAlreadyFound(const std::string& word) override;
    void SaveProgress() override;
    LevelCompleteEventData GetCompleteEventData() override;
    void CompleteGame(bool isLevelStarted, Callback<> onComplete) override;
    void OnBack(Callback<> onGameViewHide) override;
    void ResetController() override;

private:
    Task<> ShowFinalScreen(Callback<> onComplete);

    Ref<DepthSecretsFinalScreenController> _finalScreen;
    Service<LevelInfoFactory> _levels;
    Service<DepthSecretsLevelProgress> _progress;
    Service<const DepthSecretsProgressViewModelFactory> _viewModels;
    Service<GameRouterController> _router;
    Service<WordsListController> _words;
    Service<GameHeader> _header;
    Service<EventMechanicsManager> _eventMechanics;
    Service<RouletteGameButtonView> _roulette;
    Service<BiAnalyticsHelper> _biHelper;
    Service<AppAnalytics> _analytics;
    Ref<DepthSecretsLevelInfo> _level;
    DepthSecretsReceipt _receipt;
};
