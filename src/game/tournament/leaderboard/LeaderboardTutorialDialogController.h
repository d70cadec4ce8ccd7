#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class LeaderboardPlayerSettings;

// Explains how to climb the leaderboard.
class LeaderboardTutorialDialogController : public BaseDialogController
{
public:
    static LeaderboardTutorialDialogController& Build(Node& parent);

    void OnSetup() override;

private:
    Service<LeaderboardPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
};
