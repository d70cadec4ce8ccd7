#include "game/dive/level/DepthSecretsGameController.h"

#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/events/letters/EventMechanicsManager.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/play/board/CrosswordBoardProcessingHelper.h"
#include "game/play/board/WordsListController.h"
#include "game/play/panel/GameHeader.h"
#include "game/rewards/roulette/RouletteGameButtonView.h"
#include "game/screens/router/GameRouterController.h"
#include "game/tournament/LevelPoints.h"
#include "kit/time/MyDtTime.h"

DepthSecretsReceipt DepthSecretsLevelProgress::Complete(LevelInfo& level)
{
    CompleteGameInfo info{level.PackId, level.LevelInPackId};
    AddLevelPoints(info, level.State.RatingCollected, _progress, _tournament);

    level.SetLevelOpened(false);
    _settings.SetLastCompletedCrosswordLevelDate(_time.Now());
    const DepthSecretsProgressViewModel before = _viewModels.Create();
    const DepthSecretsLevelPassedResult result = _passedHandler.PassCurrentLevel();
    _sync.SetFirestoreNeedToSave();

    _analytics.TrackDepthSecretsProgression(result.PassedLevelId + 1);
    _analytics.TrackDepthSecretsCompleteLevel(result.PassedLevelId);
    if (result.IsPackPassed)
        _analytics.TrackDepthSecretsCompletePack(result.PassedPackId);
    return {result, before, _viewModels.Create(), info};
}

DepthSecretsGameController& DepthSecretsGameController::Build(Node& parent)
{
    auto& mode = parent.AddNode("DiveGame").Add<DepthSecretsGameController>();
    mode._finalScreen = DepthSecretsFinalScreenController::Build(mode.GetNode());
    return mode;
}

void DepthSecretsGameController::Setup()
{
    _roulette->EnableView();
    const DepthSecretsProgressViewModel dive = _viewModels->Create();
    _header->Show(
        dive.GetFormattedCurrentLevel(), dive.GetFormattedCurrentDepth(), "icons/dive",
        dive.CalculateCurrentProgress());
    _analytics->TrackDepthSecretsGameScreenOpenEvent();
}

std::unique_ptr<LevelInfo> DepthSecretsGameController::SetupLevelInfo()
{
    _eventMechanics->SetScheduledEventButtonsVisible(false);
    auto level = _levels->CreateDepthSecrets(_viewModels->Create().LevelId);
    _level = static_cast<DepthSecretsLevelInfo*>(level.get());
    return level;
}

void DepthSecretsGameController::StartGame()
{
    _level->SetLevelOpened(true);
    _biHelper->SendLevelStarted(*_level);
}

void DepthSecretsGameController::OnWordGuessed(const std::string& word)
{
    CrosswordBoardProcessingHelper::TryOpenCharactersInIntersectingWords(
        _level->Crossword, _words->Words(), word, true, true);
}

void DepthSecretsGameController::OnWordAlreadyFound(const std::string& word)
{
    CrosswordBoardProcessingHelper::HighlightWordAsFounded(*_words, word);
}

void DepthSecretsGameController::SaveProgress()
{
    _receipt = _progress->Complete(*_level);
}

LevelCompleteEventData DepthSecretsGameController::GetCompleteEventData()
{
    return {.Level = _level.Get(), .RatingCollected = _receipt.Info.ComboAmount};
}

void DepthSecretsGameController::CompleteGame(bool, Callback<> onComplete)
{
    ShowFinalScreen(std::move(onComplete));
}

Task<> DepthSecretsGameController::ShowFinalScreen(Callback<> onComplete)
{
    co_await _finalScreen->PlayLevelCompleteAnimation(_receipt);
    onComplete();
}

void DepthSecretsGameController::OnBack(Callback<> onGameViewHide)
{
    _analytics->TrackDepthSecretsLevelScreenBackClick();
    _router->SwitchView(RouterElementType::MainMenu, std::move(onGameViewHide));
}

void DepthSecretsGameController::ResetController()
{
    _finalScreen->Hide();
    _roulette->DisableView();
}
