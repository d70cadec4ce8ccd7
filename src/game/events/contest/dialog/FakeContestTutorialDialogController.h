#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FakeContestEventController;
class FakeContestPlayerSettings;

// Introduces the regatta in its first level. The player takes part whatever they tap.
class FakeContestTutorialDialogController : public BaseDialogController
{
public:
    static FakeContestTutorialDialogController& Build(Node& parent);

private:
    void ShowDialog(Callback<> onShowComplete) override;

    Service<FakeContestEventController> _contest;
    Service<FakeContestPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
};
