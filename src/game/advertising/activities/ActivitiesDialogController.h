#pragma once

#include "base/tasks/Task.h"
#include "game/placements/BaseCustomViewDialogController.h"

class AppAnalytics;
class GoToRouletteButtonController;
class RewardedVideoButtonController;
class SoftLaunchController;

// Two things that cost nothing: a video for the shop's rewarded goods, and the way to the lucky helm. Only a placement
// of the configuration opens it.
class ActivitiesDialogController : public BaseCustomViewDialogController
{
public:
    static constexpr const char* GoodsSource = "activity_dialog";

    static ActivitiesDialogController& Build(Node& parent);

    bool CanShowRewardedVideo() const { return true; }

    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    // The panel is as high as the rows that are shown.
    void PlaceRows();
    Task<> TrackOpen();
    void OnVideoClick();
    void OnGoToRoulette();

    Service<SoftLaunchController> _gates;
    Service<AppAnalytics> _analytics;
    Ref<RewardedVideoButtonController> _video;
    Ref<GoToRouletteButtonController> _roulette;
    bool _isClosingLeadsToSlotMachine = false;
};
