#include "game/play/StartDialogs.h"

#include "game/connection/InternetConnectionNotificationService.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/placements/DialogPlacementType.h"
#include "game/placements/DialogsQueueController.h"
#include "game/play/GameLevelController.h"
#include "game/play/MainGameDialogs.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"

StartDialogs::StartDialogs(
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
        "PlayingLevel", this, &StartDialogs::PlayingLevel, DialogPlacementsArgumentCollector::Existing::Replace);
}

void StartDialogs::OfferBeforeDailyLevel()
{
    if (!std::exchange(_hasDailyOffer, true))
        _queue.AddDialogAction(DialogsPlacement::DailyGame, {this, &StartDialogs::ShowDailyOffer});
}

void StartDialogs::Stop()
{
    std::exchange(_showing, CancelSource()).Cancel();
    _queue.OnDialogsShown.Remove(this, &StartDialogs::OnDialogsShown);
}

Task<> StartDialogs::Show()
{
    Stop();
    const CancelToken token = _showing.Token();
    co_await _connection.TriggerCheckInternet().With(token);
    // The screen may still be appearing, or covered by the gift of a reminder.
    co_await _dialogs.UntilScreenIsFree(token);
    ShowDialogsOrTutorials();
}

void StartDialogs::ShowDialogsOrTutorials()
{
    if (!_levels.IsPlaying())
        return;
    _mainGame.SetupStartQueue();
    const bool isMain = _levels.GameType() == GameType::Base;
    if (isMain && _queue.HasAvailableDialogs(DialogsPlacement::MainGameBeforeTutorial))
    {
        _queue.OnDialogsShown.Add(this, &StartDialogs::OnDialogsShown);
        _queue.ShowNextDialog(DialogsPlacement::MainGameBeforeTutorial);
    }
    else if (_tutorials.HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
        _tutorials.ShowTutorial(ShowTutorialEventType::OnStartLevel, false);
    else if (isMain)
        _queue.ShowNextDialog(DialogsPlacement::MainGame);
    else if (_levels.GameType() == GameType::Ruvuvovod && _queue.HasAvailableDialogs(DialogsPlacement::DailyGame))
        _queue.ShowNextDialog(DialogsPlacement::DailyGame);
}

void StartDialogs::OnDialogsShown(DialogsPlacement placement)
{
    if (placement == DialogsPlacement::MainGameBeforeTutorial)
        ShowDialogsOrTutorials();
}

void StartDialogs::ShowDailyOffer()
{
    _hasDailyOffer = false;
    if (BaseDialogController* offer =
            _promotions.TriggerAndMemorizePlacement(DialogPlacementType::DaylyLevelGameScreen))
        offer->OnClosed.Add(this, &StartDialogs::ShowDialogsOrTutorials);
}

int StartDialogs::PlayingLevel() const
{
    return _levels.Level() && _levels.GameType() == GameType::Base ? _levels.Level()->TotalLevelId + 1 : 0;
}
