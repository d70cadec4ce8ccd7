#pragma once

#include "base/tasks/Task.h"
#include "game/daily/DailyLevelConfigInfo.h"
#include "game/levels/GameType.h"
#include "game/levels/LevelInfo.h"
#include "game/play/BaseGameController.h"
#include "game/progress/QuestsEvents.h"
#include "game/screens/router/RouterObjectsManager.h"
#include "kit/texts/Phrase.h"

class AppAnalytics;
class BiAnalyticsHelper;
class CollectionsController;
class Container;
class DailyFishView;
class DailyLevelController;
class DailyLevelElementsController;
class DailyLevelFinalScreenController;
class DailyLevelInfo;
class DailyLevelPlayerSettings;
class DailyLevelViewProgressAnimator;
class DialogsManager;
class EventMechanicsManager;
class GameHeader;
class GameRouterController;
class IDailyLevelOnLevelProgressCompletedCommand;
class LevelInfoFactory;
class MyDtTime;
class RuvuvovodDailyLevelRemoteConfig;
class SyncController;
class WordsListController;
struct HintUsedInfo;

// The level of a day of the calendar: fish on its letters bring up to three stars.
class DailyLevelGameController : public BaseGameController, public IRouterStartListener
{
public:
    // Adds the mode and its introduction to the game panel.
    static DailyLevelGameController& Build(Node& panel, Container& services);

    // In the current level, or in the last one if none is being played.
    int CollectedFishesCount() const { return _fishCount; }

    void OnRouterStart() override;
    ::GameType GameType() const override { return ::GameType::Ruvuvovod; }
    void Setup() override;
    std::unique_ptr<LevelInfo> SetupLevelInfo() override;
    void StartGame() override;
    void OnWordAlreadyFound(const std::string& word) override;
    void OnHintUsed(const HintUsedInfo& hint) override;
    void SaveProgress() override;
    LevelCompleteEventData GetCompleteEventData() override;
    void CompleteGame(bool isLevelStarted, Callback<> onComplete) override;
    void OnBack(Callback<> onGameViewHide) override;
    void ResetController() override;

private:
    // The number of stars won, plus the fraction of the next one.
    float Progress() const { return _info.GetClampedStarsProgress(_fishCount); }
    Phrase FishCountPhrase() const;
    void OnFishCollect(DailyFishView* fishView);
    void ShowTutorial();
    Task<> ShowFinalScreen(Callback<> onComplete);
    void GoToMainMenu(Callback<> onGameViewHide);

    Ref<DailyLevelElementsController> _elements;
    Ref<DailyLevelViewProgressAnimator> _progress;
    Ref<DailyLevelFinalScreenController> _finalScreen;
    Service<LevelInfoFactory> _levels;
    Service<DailyLevelController> _dailyLevel;
    Service<DailyLevelPlayerSettings> _settings;
    Service<const RuvuvovodDailyLevelRemoteConfig> _config;
    Service<CollectionsController> _collections;
    Service<IDailyLevelOnLevelProgressCompletedCommand> _onProgressCompleted;
    Service<GameRouterController> _router;
    Service<DialogsManager> _dialogs;
    Service<WordsListController> _words;
    Service<GameHeader> _header;
    Service<EventMechanicsManager> _eventMechanics;
    Service<SyncController> _sync;
    Service<AppAnalytics> _analytics;
    Service<BiAnalyticsHelper> _biHelper;
    Service<const MyDtTime> _time;
    // Kept here for the final screen: the saved record of the level is deleted when its last word is found.
    Ref<DailyLevelInfo> _level;
    DailyLevelConfigInfo _info;
    int _fishCount = 0;
};
