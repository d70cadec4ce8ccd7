#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class LeaderboardPlayerSettings;

// Tells how one climbs the leaderboard.
class LeaderboardTutorialDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static LeaderboardTutorialDialogController& Build(Node& parent);
    void Construct(LeaderboardPlayerSettings& settings, AppAnalytics& analytics)
    {
        _settings = &settings;
        _analytics = &analytics;
    }

    void OnSetup() override;

private:
    LeaderboardPlayerSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
};
