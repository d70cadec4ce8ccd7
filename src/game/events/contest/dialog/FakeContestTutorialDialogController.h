#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class PlayerSettings;

// Invites to the regatta, in its first level. The player is in the race either way.
class FakeContestTutorialDialogController : public BaseDialogController
{
public:
    static FakeContestTutorialDialogController& Build(Node& parent);

private:
    void ShowDialog(Callback<> onShowComplete) override;

    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;
};
