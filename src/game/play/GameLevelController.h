#pragma once

#include "base/dates/DateTime.h"
#include "base/tasks/Task.h"
#include "game/play/BaseGameController.h"
#include "game/screens/router/RouterObjectsManager.h"

class AnimationsManager;
class DailyLevelPlayerSettings;
class GameplayController;
class GameRouterController;
class GlobalEventManager;
class InputController;
class LevelEvents;
class MyDtTime;
class RemoteConfigService;
class ScreenRefresher;
class SessionPlayerSettings;
class LevelStartDialogs;
class TutorialsController;
class WordReports;
enum class DailyLevelOpenState : int;

// Runs a level of any mode from its start to its final screen, and announces each step through LevelEvents.
class GameLevelController : public Component, public IRouterBackListener
{
public:
    // Header and board fade out when the level is complete.
    GameLevelController(Node& header, Node& board) : _header(header), _board(board) {}

    void Construct(ScreenRefresher& refresher);

    // Raised before the menu makes way for a daily level or a dive, so that the right scenery is there first.
    Event<::GameType> OnGameOpening;

    // Each of these continues the level that was left in its mode. Call them when the game screen is shown or about to
    // be.
    void StartMainGame();
    void StartDailyLevelGame(DateTime selectedDate, DailyLevelOpenState openState);
    // Goes from the final screen to today's level. Does nothing if that is not available any more.
    void StartDailyLevelGameFromFinalScreen();
    void StartDepthSecretsGame() { StartGame(::GameType::Crossword); }

    // Null before the first level.
    LevelInfo* Level() const { return _level.get(); }
    ::GameType GameType() const { return _mode ? _mode->GameType() : ::GameType::None; }
    // From the start of a level until its last word is found or the player leaves.
    bool IsPlaying() const { return _mode && _level && !_isLevelComplete; }
    // Does nothing for a level that is complete or left: its board is not the player's any more.
    void SaveBoard();

    // Called by the board and the helpers.
    void OnWordGuessed(const std::string& word);
    void OnWordAlreadyFound(const std::string& word) { _mode->OnWordAlreadyFound(word); }
    void OnHintUsed(const HintUsedInfo& hint, bool isRewarded, bool isTutorial);
    void OnHit4Used(int count) { _level->ExtraData().Hint4Used = count; }
    // Called when the last word has been judged: saves the level and what it brings.
    void SaveProgress();
    // Called when the last word has landed, or at the start if there was none left to find.
    void OnAllWordsGuessed(bool isLevelStarted);
    void SetWordTrackingPaused(bool isPaused);

    // Leaves the level, unless it is complete, has no back button yet or a tutorial is still due at its start.
    void OnBack() override;

    void OnPause(bool isPaused) override;
    void OnQuit() override { SaveBoard(); }

private:
    void StartGame(::GameType type);
    void SwitchMode(::GameType type);
    // True when every word is guessed already.
    bool SetupLevel();
    // Called when the level could not be created.
    void AbortStart();
    Task<> GoToMainMenu();
    void OnStartAnimationEnd();

    bool CanGoBack() const;
    void CompleteLevel(bool isLevelStarted);
    void ShowFinalScreen(bool isLevelStarted);
    void LeaveLevel();
    void ClearLevel();
    void OnProgressReplaced();
    void LeaveOutdatedScreen();

    Ref<Node> _header;
    Ref<Node> _board;
    Service<GameRouterController> _router;
    Service<LevelEvents> _events;
    Service<GameplayController> _gameplay;
    Service<WordReports> _reports;
    Service<InputController> _input;
    Service<AnimationsManager> _animations;
    Service<TutorialsController> _tutorials;
    Service<GlobalEventManager> _globalEvents;
    Service<QuestsEvents> _quests;
    Service<SessionPlayerSettings> _sessions;
    Service<DailyLevelPlayerSettings> _dailyLevels;
    Service<LevelStartDialogs> _startDialogs;
    Service<const RemoteConfigService> _config;
    Service<const MyDtTime> _time;

    Ref<BaseGameController> _mode;
    std::unique_ptr<LevelInfo> _level;
    bool _isLevelComplete = false;
};
