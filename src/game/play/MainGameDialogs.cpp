#include "game/play/MainGameDialogs.h"

#include "game/consent/rating/RateAppController.h"
#include "game/consent/rating/RateAppDialogController.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/placements/DialogsQueueController.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"

void MainGameDialogs::SetupStartQueue()
{
    _queue.ClearActions(DialogsPlacement::MainGame);
    _queue.AddDialog(DialogsPlacement::MainGame, this, &MainGameDialogs::ShowPromotionDialog);
    _queue.AddDialogAction(DialogsPlacement::MainGame, {this, &MainGameDialogs::ShowRateAppDialog});
    _queue.AddDialog(DialogsPlacement::MainGame, this, &MainGameDialogs::ShowStaticDialog);
}

void MainGameDialogs::ShowPromotionDialog()
{
    _promotions.TriggerAndMemorizePlacement(DialogPlacementType::GameScreen);
}

void MainGameDialogs::ShowRateAppDialog()
{
    const Callback<> next{
        &_queue, [](DialogsQueueController& queue) { queue.ShowNextDialog(DialogsPlacement::MainGame); }};
    if (_values.RateUsDialogShownNative())
        ShowRateAppNativeDialog(next);
    else
        ShowRateAppInternalDialog(next);
}

void MainGameDialogs::ShowRateAppNativeDialog(const Callback<>& next)
{
    _rating.IsDialogAvailable() ? _rating.ShowDialog(next) : next();
}

void MainGameDialogs::ShowRateAppInternalDialog(const Callback<>& next)
{
    if (_rating.IsOlderDialogAvailable())
        _dialogs.ShowDialogWithStayBanner<RateAppDialogController>().OnClosed.Add(next);
    else
        next();
}

void MainGameDialogs::ShowStaticDialog()
{
    _customDialogs.TriggerAndMemorizePlacement(DialogPlacementType::GameScreen);
}
