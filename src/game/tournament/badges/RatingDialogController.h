#pragma once

#include "kit/config/gates/SoftLaunchMechanicType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class NavBarController;
class GameElements;
class SoftLaunchController;

// Tells what trophies are, and leads to the leaderboard where there is one.
class RatingDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RatingDialogController& Build(Node& parent);
    void Construct();

    // Told right after it was opened.
    void IsLeaderboardButtonEnabled(bool isEnabled);

    void OnSetup() override { IsLeaderboardButtonEnabled(false); }

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    void ShowButtons();
    void OpenLeaderboardDialog();

    Ref<Button> _okButton;
    Ref<Button> _leaderboardButton;
    bool _mayLeadOn = false;
    Service<SoftLaunchController> _softLaunchController;
    Service<NavBarController> _navBarController;
    Service<const GameElements> _elements;
    Service<AppAnalytics> _analytics;
};
