#include "game/play/LevelStartDialogs.h"

#include "game/connection/InternetConnectionNotificationService.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/placements/DialogPlacementType.h"
#include "game/placements/DialogsQueueController.h"
#include "game/play/GameLevelController.h"
#include "game/play/MainGameDialogs.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"

LevelStartDialogs::LevelStartDialogs(
    const GameLevelController& levels, const DialogsManager& dialogs, DialogsQueueController& queue,
    MainGameDialogs& mainGame, PromotionsDialogPlacementController& promotions, TutorialsController& tutorials,
    InternetConnectionNotificationService& connection, DialogPlacementsArgumentCollector& arguments)
    : _levels(levels),
      _dialogs(dialogs),
      _queue(queue),
      _mainGame(mainGame),
      _promotions(promotions),
      _tutorials(tutorials),
      _connection(connection)
{
    arguments.AddArgumentCallback(
        "PlayingLevel", this, &LevelStartDialogs::PlayingLevel, DialogPlacementsArgumentCollector::Existing::Replace);
}

void LevelStartDialogs::QueueDailyLevelOffer()
{
    if (!std::exchange(_isDailyOfferQueued, true))
        _queue.AddDialogAction(DialogsPlacement::DailyGame, {this, &LevelStartDialogs::ShowDailyOffer});
}

void LevelStartDialogs::Stop()
{
    std::exchange(_showing, CancelSource()).Cancel();
    _queue.OnDialogsShown.Remove(this, &LevelStartDialogs::OnDialogsShown);
}

Task<> LevelStartDialogs::Show()
{
    Stop();
    const CancelToken token = _showing.Token();
    co_await _connection.TriggerCheckInternet().With(token);
    // The screen may still be appearing, or covered by the gift of a reminder.
    co_await _dialogs.UntilScreenIsFree(token);
    ShowDialogsOrTutorials();
}

void LevelStartDialogs::ShowDialogsOrTutorials()
{
    if (!_levels.IsPlaying())
        return;
    _mainGame.SetupStartQueue();
    const bool isMain = _levels.GameType() == GameType::Base;
    if (isMain && _queue.HasAvailableDialogs(DialogsPlacement::MainGameBeforeTutorial))
    {
        _queue.OnDialogsShown.Add(this, &LevelStartDialogs::OnDialogsShown);
        _queue.ShowNextDialog(DialogsPlacement::MainGameBeforeTutorial);
    }
    else if (_tutorials.HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
        _tutorials.ShowTutorial(ShowTutorialEventType::OnStartLevel, false);
    else if (isMain)
        _queue.ShowNextDialog(DialogsPlacement::MainGame);
    else if (_levels.GameType() == GameType::Ruvuvovod && _queue.HasAvailableDialogs(DialogsPlacement::DailyGame))
        _queue.ShowNextDialog(DialogsPlacement::DailyGame);
}

void LevelStartDialogs::OnDialogsShown(DialogsPlacement placement)
{
    if (placement == DialogsPlacement::MainGameBeforeTutorial)
        ShowDialogsOrTutorials();
}

void LevelStartDialogs::ShowDailyOffer()
{
    _isDailyOfferQueued = false;
    if (BaseDialogController* offer =
            _promotions.TriggerAndMemorizePlacement(DialogPlacementType::DaylyLevelGameScreen))
        offer->OnClosed.Add(this, &LevelStartDialogs::ShowDialogsOrTutorials);
}

int LevelStartDialogs::PlayingLevel() const
{
    return _levels.Level() && _levels.GameType() == GameType::Base ? _levels.Level()->TotalLevelId + 1 : 0;
}
