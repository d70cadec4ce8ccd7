#include "game/play/GameLevelController.h"

#include "base/errors/Errors.h"
#include "engine/frame/Wait.h"
#include "engine/tweens/AnimationsManager.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/hints/HintUsedInfo.h"
#include "game/levels/LevelEvents.h"
#include "game/play/judging/GameplayController.h"
#include "game/play/judging/WordReports.h"
#include "game/play/LevelStartDialogs.h"
#include "game/play/panel/BackButtonController.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/router/ScreenRefresher.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/time/MyDtTime.h"

namespace
{
constexpr float FadeSeconds = 0.3f;
// The pause after the last word and its celebration.
constexpr float SecondsBeforeEnd = 0.3f;
}

void GameLevelController::Construct(ScreenRefresher& refresher)
{
    refresher.OnGameScreenOutdated.Add(this, &GameLevelController::LeaveOutdatedScreen);
}

void GameLevelController::StartMainGame()
{
    _startDialogs->QueueDailyLevelOffer();
    StartGame(::GameType::Base);
}

void GameLevelController::StartDailyLevelGame(DateTime selectedDate, DailyLevelOpenState openState)
{
    _dailyLevels->SelectedDate = selectedDate;
    _dailyLevels->OpenState = openState;
    StartGame(::GameType::Ruvuvovod);
}

void GameLevelController::StartDailyLevelGameFromFinalScreen()
{
    const DateTime today = _time->Now().Date();
    const auto start = [today](GameLevelController& self)
    { self.StartDailyLevelGame(today, DailyLevelOpenState::Free); };
    if (_mode && _dailyLevels->IsDailyLevelAvailable(today))
        _mode->HideFinalScreen({this, start});
}

void GameLevelController::StartGame(::GameType type)
{
    SwitchMode(type);
    _input->Lock(*this);
    bool isAlreadySolved = false;
    if (!Guarded("level", [&] { isAlreadySolved = SetupLevel(); }))
        return AbortStart();

    for (const Ref<Node>& view : {_header, _board})
    {
        view->SetActive(true);
        Tween::Fade(view, 1, FadeSeconds);
    }
    if (isAlreadySolved)
        return OnAllWordsGuessed(false);

    // Whatever goes wrong around the board, the player can play on it.
    Guarded("OnLevelStart", [&] { _reports->OnLevelStart(*_level); });
    Guarded("StartGame", [&] { _mode->StartGame(); });
    _events->OnLevelStart(_level.get());
    _globalEvents->OnPlayerSettingsRestored.Add(this, &GameLevelController::OnProgressReplaced);
    _globalEvents->OnLocaleChanged.Add(this, &GameLevelController::OnProgressReplaced);

    Sequence start;
    start.AppendCallback(this, &GameLevelController::OnStartAnimationEnd);
    _animations->AddAnimation(AnimationStreamType::StartGame, start);
}

void GameLevelController::SwitchMode(::GameType type)
{
    if (_mode)
        _mode->ResetController();
    Ref<BaseGameController> target;
    for (BaseGameController* mode : GetNode().FindAllInSubtree<BaseGameController>())
    {
        if (mode->GameType() == type)
            target = mode;
        mode->GetNode().SetActive(mode->GameType() == type);
    }
    if (!target)
        throw MissingKey("there is no mode " + EnumName(type));
    _mode = target;
}

bool GameLevelController::SetupLevel()
{
    _mode->Setup();
    _level = _mode->SetupLevelInfo();
    _isLevelComplete = false;
    return _gameplay->Setup(*_level);
}

void GameLevelController::AbortStart()
{
    _mode->ResetController();
    _mode = nullptr;
    _input->Unlock(*this);
    GoToMainMenu();
}

// Waits first, because the game screen may still be appearing.
Task<> GameLevelController::GoToMainMenu()
{
    co_await Wait::Until([this] { return _router->IsBackAvailable(); });
    _router->SwitchView(RouterElementType::MainMenu);
}

void GameLevelController::OnStartAnimationEnd()
{
    _input->Unlock(*this);
    _startDialogs->Show();
}

// The level may have been left while the letters flew.
void GameLevelController::OnWordGuessed(const std::string& word)
{
    if (_mode)
        _mode->OnWordGuessed(word);
}

void GameLevelController::OnHintUsed(const HintUsedInfo& hint, bool isRewarded, bool isTutorial)
{
    _mode->OnHintUsed(hint);
    ExtraLevelData& counters = _level->ExtraData();
    if (isTutorial)
        return;
    if (isRewarded)
        ++counters.RewardedHintUsed;
    else if (hint.Type == HintType::Hint1)
        ++counters.Hint1Used;
    else if (hint.Type == HintType::Hint2)
        ++counters.Hint2Used;
    else if (hint.Type == HintType::Hint3)
        ++counters.Hint3Used;
}

void GameLevelController::SaveProgress()
{
    _isLevelComplete = true;
    _events->OnBoardSaving();
    _level->SaveLevelInfoState();
    _mode->SaveProgress();
    _sessions->TodayCompleteLevels += 1;

    LevelCompleteEventData data = _mode->GetCompleteEventData();
    data.WithMistake = _gameplay->IsMadeMistake;
    _quests->OnLevelComplete(data);
    _events->OnLevelSaving();
}

void GameLevelController::OnAllWordsGuessed(bool isLevelStarted)
{
    _tutorials->LockTutorials(ShowTutorialEventType::OnStartLevel);
    if (!_isLevelComplete)
    {
        SaveProgress();
        _reports->OnLevelComplete(*_level);
    }
    _events->OnLevelComplete();
    if (!isLevelStarted)
        return CompleteLevel(false);

    _input->Lock(*this);
    Sequence end;
    end.AppendInterval(SecondsBeforeEnd)
        .AppendCallback(this, [](GameLevelController& self) { self.CompleteLevel(true); });
    _animations->AddAnimation(AnimationStreamType::EndGame, end);
}

void GameLevelController::CompleteLevel(bool isLevelStarted)
{
    _startDialogs->Stop();

    Sequence fading;
    fading.Append(Tween::Fade(_header, 0, FadeSeconds))
        .Join(Tween::Fade(_board, 0, FadeSeconds))
        .AppendCallback(this, [isLevelStarted](GameLevelController& self) { self.ShowFinalScreen(isLevelStarted); });
    _animations->AddAnimation(AnimationStreamType::EndGame, fading);
}

void GameLevelController::ShowFinalScreen(bool isLevelStarted)
{
    _header->SetActive(false);
    _board->SetActive(false);
    const auto onShown = [](GameLevelController& self) { self._events->OnFinalScreenShown(); };
    Guarded("CompleteGame", [&] { _mode->CompleteGame(isLevelStarted, {this, onShown}); });
    ClearLevel();
}

void GameLevelController::ClearLevel()
{
    _tutorials->UnlockTutorials(ShowTutorialEventType::OnStartLevel);
    _input->Unlock(*this);
    _events->OnLevelClear();
    _globalEvents->OnPlayerSettingsRestored.Remove(this, &GameLevelController::OnProgressReplaced);
    _globalEvents->OnLocaleChanged.Remove(this, &GameLevelController::OnProgressReplaced);
}

// Developers can always go back.
bool GameLevelController::CanGoBack() const
{
    return _header->FindInSubtree<BackButtonController>()->GetNode().IsActiveInTree() || _config->IsCheatPanelEnabled();
}

void GameLevelController::OnBack()
{
    if (!IsPlaying() || !CanGoBack() || _tutorials->HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
        return;
    SaveBoard();
    LeaveLevel();
}

// Leaves the level without saving the board, because the progress now comes from the cloud or belongs to another
// language.
void GameLevelController::OnProgressReplaced()
{
    if (_mode && !_isLevelComplete)
        LeaveLevel();
}

// Leaves a screen that still shows the earlier progress: the final screen, or a level that has started since.
void GameLevelController::LeaveOutdatedScreen()
{
    if (IsPlaying())
    {
        SaveBoard();
        return LeaveLevel();
    }
    if (_mode)
        std::exchange(_mode, nullptr)->ResetController();
    _events->OnLevelLeave();
    _router->SwitchView(RouterElementType::MainMenu);
}

void GameLevelController::LeaveLevel()
{
    _reports->OnLevelLeave();
    const Ref<BaseGameController> previousMode = std::exchange(_mode, nullptr);
    previousMode->ResetController();
    previousMode->GetNode().SetActive(false);
    previousMode->OnBack({this, &GameLevelController::ClearLevel});
    _events->OnLevelLeave();
}

void GameLevelController::OnPause(bool isPaused)
{
    if (isPaused)
        SaveBoard();
    SetWordTrackingPaused(isPaused);
}

void GameLevelController::SaveBoard()
{
    if (!IsPlaying())
        return;
    _events->OnBoardSaving();
    _level->SaveLevelInfoState();
}

void GameLevelController::SetWordTrackingPaused(bool isPaused)
{
    if (_level)
        _reports->SetPaused(*_level, isPaused);
}
