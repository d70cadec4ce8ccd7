#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FakeContestPlayerSettings;

// Invites to the regatta, in its first level. The player is in the race either way.
class FakeContestTutorialDialogController : public BaseDialogController
{
public:
    static FakeContestTutorialDialogController& Build(Node& parent);

private:
    void ShowDialog(Callback<> onShowComplete) override;

    Service<FakeContestPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
};
