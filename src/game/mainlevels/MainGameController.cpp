#include "game/mainlevels/MainGameController.h"

#include "base/log/Dbg.h"
#include "game/daily/starday/DailyMechanicsGameManager.h"
#include "game/events/letters/EventMechanicsManager.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/levels/selection/LevelPostProcessServices.h"
#include "game/mainlevels/finish/MainLevelFinalScreenController.h"
#include "game/mainlevels/MainLevelPlayerSettings.h"
#include "game/mainlevels/MainLevelProgress.h"
#include "game/mainlevels/MainLevelReports.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/panel/GameHeader.h"
#include "game/rewards/roulette/RouletteGameButtonView.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/player/PlayerSettings.h"

void MainGameController::Setup()
{
    _roulette->EnableView();
}

std::unique_ptr<LevelInfo> MainGameController::SetupLevelInfo()
{
    auto level = _levels->CreateMain(_player->TotalLevelId);
    _level = level.get();
    _header->ShowMainLevel(*level);
    _eventMechanics->SetScheduledEventButtonsVisible(true);
    return level;
}

void MainGameController::StartGame()
{
    if (_level->IsScoringLevel)
    {
        _dailyMechanics->SetupMechanics(*_level);
        _eventMechanics->SetupWordsWithEventMechanics(*_level);
    }
    const bool isReopen = _level->IsReopen();
    _level->SetLevelOpened(true);
    _reports->OnStart(*_level, isReopen);
}

void MainGameController::OnWordAlreadyFound(const std::string& word)
{
    _words->OnWordAlreadyFound(word);
}

void MainGameController::SaveProgress()
{
    const int seconds = int(_playingLevelTime);
    ApplyPlayingTime();
    _level->SetLevelOpened(false);
    _completeGameInfo = _progress->Complete(*_level, seconds);
    _reports->OnProgressSaved(*_level, _completeGameInfo);
}

LevelCompleteEventData MainGameController::GetCompleteEventData()
{
    return {.Level = _level.Get(), .RatingCollected = _completeGameInfo.ComboAmount};
}

void MainGameController::CompleteGame(bool, Callback<> onComplete)
{
    _postProcess->OnLevelComplete(_player->LocaleName, _level->TotalLevelId);
    _roulette->ConfirmTutorial();
    ShowFinalScreen(std::move(onComplete));
}

Task<> MainGameController::ShowFinalScreen(Callback<> onComplete)
{
    co_await _finalScreen->PlayLevelCompleteAnimation(
        *_level, _completeGameInfo, {_levelController.Get(), &GameLevelController::StartMainGame});
    onComplete();
}

void MainGameController::HideFinalScreen(Callback<> onHide)
{
    _finalScreen->LeaveThen(std::move(onHide));
}

void MainGameController::OnBack(Callback<> onGameViewHide)
{
    _router->SwitchView(RouterElementType::MainMenu, std::move(onGameViewHide));
}

void MainGameController::ResetController()
{
    ApplyPlayingTime();
    _finalScreen->Hide();
    _roulette->DisableView();
}

void MainGameController::OnUpdate(float seconds)
{
    if (_levelController->IsPlaying() && _level->IsScoringLevel)
        _playingLevelTime += seconds;
}

void MainGameController::OnPause(bool isPaused)
{
    if (isPaused)
        ApplyPlayingTime();
}

void MainGameController::ApplyPlayingTime()
{
    const int seconds = int(std::exchange(_playingLevelTime, 0.f));
    if (seconds <= 0)
        return;
    _settings->PlayingLevelTime = _settings->PlayingLevelTime + seconds;
    Dbg::Log(Format("[PlayingLevelTime] {0}", _settings->PlayingLevelTime.Get()));
}
