#include "game/daily/level/DailyLevelGameController.h"

#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/LevelStateType.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/DayPhrase.h"
#include "game/daily/level/DailyFishView.h"
#include "game/daily/level/DailyLevelElementsController.h"
#include "game/daily/level/DailyLevelFinalScreenController.h"
#include "game/daily/level/DailyLevelOnProgressCompletedCommand.h"
#include "game/daily/level/DailyLevelUnlocker.h"
#include "game/daily/level/DailyLevelViewProgress.h"
#include "game/daily/level/RuvuvovodTutorialDialogController.h"
#include "game/events/letters/EventMechanicsManager.h"
#include "game/levels/DailyLevelInfo.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/play/board/WordsListController.h"
#include "game/play/panel/GameHeader.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"

DailyLevelGameController& DailyLevelGameController::Build(Node& panel, Container& services)
{
    services.Bind<DailyLevelOnProgressCompletedCommand, IDailyLevelOnLevelProgressCompletedCommand>();
    DailyLevelUnlocker::AddTo(panel);

    Node& root = panel.AddNode("DailyGame");
    auto& mode = root.Add<DailyLevelGameController>();
    mode._finalScreen = DailyLevelFinalScreenController::Build(root);
    mode._progress = DailyLevelViewProgressAnimator::Build(root);
    mode._finalScreen->Setup(*mode._progress);
    mode._progress->ProgressView().TutorialButton().OnClick.Add(&mode, &DailyLevelGameController::ShowTutorial);
    auto& tutorial = root.Add<DailyLevelFishTutorial>(CharacterTutorial::Build(root));
    mode._elements = root.Add<DailyLevelElementsController>(tutorial);
    mode._elements->OnFishCollect.Add(&mode, &DailyLevelGameController::OnFishCollect);
    root.SetActive(false);
    return mode;
}

void DailyLevelGameController::OnRouterStart()
{
    _collections->SetupMonthItems();
}

void DailyLevelGameController::Setup()
{
    _finalScreen->ResetController();
    _progress->ProgressView().SetTutorialButtonVisible(true);
}

std::unique_ptr<LevelInfo> DailyLevelGameController::SetupLevelInfo()
{
    auto level = _levels->CreateDaily();
    _level = dynamic_cast<DailyLevelInfo*>(level.get());
    _info = _settings->GetDailyLevelsMeta(_settings->SelectedDate, _config->GetConfigData()).DailyLevelConfigInfo;
    _fishCount = std::clamp(_settings->StartedLevelData.Get().CollectedFishesCount, 0, int(INT16_MAX));

    DailyLevelViewProgress& ring = _progress->ProgressView();
    ring.ResetView();
    ring.SetupView(Progress(), _info.StarsCount());
    ring.UpdateViewToHeader(Progress());
    _header->ShowWithoutRing(DayPhrase(_settings->SelectedDate), FishCountPhrase());
    _eventMechanics->SetScheduledEventButtonsVisible(false);
    return level;
}

void DailyLevelGameController::StartGame()
{
    _elements->SetupDailyLevelController(*_level, _info);
    _analytics->TrackLevelInfoLevelState(
        _settings->CurrentLocale(), *_level, _level->IsReopen() ? LevelStateType::Reopen : LevelStateType::Start);
    _level->SetLevelOpened(true);
    _level->SaveLevelInfoState();
    _biHelper->SendLevelStarted(*_level);
}

void DailyLevelGameController::OnWordAlreadyFound(const std::string& word)
{
    _words->OnWordAlreadyFound(word);
}

void DailyLevelGameController::OnHintUsed(const HintUsedInfo& hint)
{
    _analytics->TrackRuvuvovodLevelHintUsed(hint.Type);
}

Phrase DailyLevelGameController::FishCountPhrase() const
{
    const int all = _info.StarsByFishes.empty() ? 0 : _info.StarsByFishes.back();
    return {"Ruvuvovod.FishCount", std::min(_fishCount, all), all};
}

void DailyLevelGameController::OnFishCollect(DailyFishView* fishView)
{
    const int starsBefore = int(Progress());
    ++_fishCount;
    if (auto started = _settings->GetStartedLevelDataByDateTime(_settings->SelectedDate))
    {
        started->CollectedFishesCount = _fishCount;
        _settings->StartedLevelData = *started;
    }
    const auto showCount = [title = DayPhrase(_settings->SelectedDate), count = FishCountPhrase()](GameHeader& header)
    { header.ShowWithoutRing(title, count); };
    _progress->ProgressView()
        .PlayCollectFishAnimation(*fishView, Progress())
        .InsertCallback(DailyFishView::Config.CollectDuration, _header.Get(), showCount);

    _analytics->TrackRuvuvovodLevelFishCollect();
    if (int(Progress()) == starsBefore)
        return;
    _analytics->TrackRuvuvovodStarCollect();
    if (int(Progress()) == DailyLevelConstants::MaxLevelStarsCount)
        _onProgressCompleted->OnProgressCompleted();
}

void DailyLevelGameController::ShowTutorial()
{
    _dialogs->ShowDialogWithStayBanner<RuvuvovodTutorialDialogController>().SetupDialog(
        true, true, RuvuvovodOpenPlace::DailyGameScreen);
}

void DailyLevelGameController::SaveProgress()
{
    const DateTime date = _settings->SelectedDate;
    CalendarMonthInfo month = _settings->GetMonthInfo(date.Year(), date.Month());
    _level->StarsCount = int(Progress());
    const int oldStars = month.GetStars(date.Day());
    const int newStars = std::max(oldStars, _level->StarsCount);
    _dailyLevel->ResetDailyLevelInfo(date, newStars);
    _dailyLevel->UpdateDailyLevelInfo(date.Day(), oldStars, newStars, month);
    _dailyLevel->SetCompletedLevel(date, oldStars, newStars);
    _dailyLevel->SetMonthInfo(date, month);
    _dailyLevel->CompleteLevel(_fishCount, _level->StarsCount);

    _level->IsPassed = true;
    _level->SetLevelOpened(false);
    _settings->PassedLevels += 1;
    _sync->SetFirestoreNeedToSave();
}

LevelCompleteEventData DailyLevelGameController::GetCompleteEventData()
{
    return {.Level = _level.Get(), .DailyLevelStarsCollected = _level->StarsCount};
}

void DailyLevelGameController::CompleteGame(bool, Callback<> onComplete)
{
    _progress->ProgressView().ResetView();
    _progress->ProgressView().SetTutorialButtonVisible(false);
    _progress->SetTitle(DayPhrase(_settings->SelectedDate));
    ShowFinalScreen(std::move(onComplete));
    _analytics->TrackRuvuvovodVictoryScreenOpen(RuvuvovodOpenPlace::DailyGameScreen);
}

Task<> DailyLevelGameController::ShowFinalScreen(Callback<> onComplete)
{
    co_await _finalScreen->PlayLevelCompleteAnimation(
        Progress(), FishCountPhrase(), {this, [](DailyLevelGameController& self) { self.GoToMainMenu({}); }});
    onComplete();
}

void DailyLevelGameController::OnBack(Callback<> onGameViewHide)
{
    GoToMainMenu(std::move(onGameViewHide));
    _elements->TryHideTutorial();
}

void DailyLevelGameController::GoToMainMenu(Callback<> onGameViewHide)
{
    _router->SwitchView(RouterElementType::MainMenu, std::move(onGameViewHide));
    const DateTime now = _time->Now();
    _analytics->TrackMonthlyCollectionsScreenOpen(
        RuvuvovodOpenPlace::DailyGameScreen, _settings->GetMonthInfo(now.Year(), now.Month()).IsAllLevelsComplete(now),
        _collections->IsAllCollectionsCollected());
}

void DailyLevelGameController::ResetController()
{
    _finalScreen->ResetController();
    _progress->ProgressView().ResetView();
}
