#include "game/advertising/activities/ActivitiesDialogController.h"

#include "engine/frame/Wait.h"
#include "engine/layout/SafeArea.h"
#include "game/advertising/activities/ActivityRow.h"
#include "game/advertising/activities/GoToRouletteButtonController.h"
#include "game/advertising/activities/RewardedVideoButtonController.h"
#include "game/advertising/ActivitiesDialogActivityType.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/CoinCountView.h"

namespace
{
constexpr float ActivityRowGap = 24;
constexpr float ActivitiesMargin = 44;
}

ActivitiesDialogController& ActivitiesDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<ActivitiesDialogController>(parent, {.Title = "Activities.Title"});
    Node& header = dialog.GetNode().AddNode("SafeArea").Add<SafeAreaFitter>().GetNode();
    // This counter covers the one of the level, so it shows the same plus button. It cannot be tapped, though.
    CoinCountView& coins = AddCoinCountView(header, Place::TopRight({}, 40, 80), true);
    coins.GetNode().SetTouchable(false);
    dialog._video = RewardedVideoButtonController::Build(dialog.Panel(), Place::Top(ActivityRow::Size), coins);
    dialog._roulette = GoToRouletteButtonController::Build(dialog.Panel(), Place::Top(ActivityRow::Size));
    return dialog;
}

void ActivitiesDialogController::ShowDialog(Callback<> onComplete)
{
    _video->Setup(
        {.GoodsSource = GoodsSource,
         .OnClick = {this, &ActivitiesDialogController::OnVideoClick},
         .OnCollected = {this, &ActivitiesDialogController::CloseDialog}});
    _roulette->GetNode().SetActive(_gates->IsUnlocked(SoftLaunchMechanicType::Roulette));
    _roulette->Setup(*this, {this, &ActivitiesDialogController::OnGoToRoulette});
    PlaceRows();

    BaseCustomViewDialogController::ShowDialog(std::move(onComplete));
    TrackOpen();
}

// Whoever opens the dialog tells it the placement only afterwards.
Task<> ActivitiesDialogController::TrackOpen()
{
    co_await Wait::EndOfFrame();
    _analytics->TrackActivityDialogOpen(PlacementType());
}

void ActivitiesDialogController::PlaceRows()
{
    float top = DialogHeadHeight + ActivitiesMargin;
    for (Node* row : {&_video->GetNode(), &_roulette->GetNode()})
        if (row->IsActive())
        {
            row->SetPosition({0, -top});
            top += ActivityRow::Size.Y + ActivityRowGap;
        }
    Panel().SetSize({Panel().Size().X, top - ActivityRowGap + ActivitiesMargin + 12});
}

void ActivitiesDialogController::OnVideoClick()
{
    _analytics->TrackActivityDialogClick(ActivitiesDialogActivityType::Rewarded);
}

void ActivitiesDialogController::OnGoToRoulette()
{
    _isClosingLeadsToSlotMachine = true;
    _analytics->TrackActivityDialogClick(ActivitiesDialogActivityType::Roulette);
}

void ActivitiesDialogController::CloseDialogByManager(Callback<> onComplete)
{
    if (!std::exchange(_isClosingLeadsToSlotMachine, false))
        _analytics->TrackActivityDialogClose();
    BaseCustomViewDialogController::CloseDialogByManager(std::move(onComplete));
}

void ActivitiesDialogController::OnReset()
{
    BaseCustomViewDialogController::OnReset();
    _video->Reset();
}
