#pragma once

#include "kit/config/gates/SoftLaunchMechanicType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class NavBarController;
class GameElements;
class SoftLaunchController;

// Explains what trophies are, and leads to the leaderboard if there is one.
class RatingDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RatingDialogController& Build(Node& parent);
    void Construct();

    // Call this right after opening the dialog.
    void IsLeaderboardButtonEnabled(bool isEnabled);

    void OnSetup() override { IsLeaderboardButtonEnabled(false); }

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    void ShowButtons();
    void OpenLeaderboardDialog();

    Ref<Button> _okButton;
    Ref<Button> _leaderboardButton;
    bool _canOpenLeaderboard = false;
    Service<SoftLaunchController> _softLaunchController;
    Service<NavBarController> _navBarController;
    Service<const GameElements> _elements;
    Service<AppAnalytics> _analytics;
};
