#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class PlayerSettings;

// Invites to the regatta, in its first level. The player is in the race either way.
class FakeContestTutorialDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static FakeContestTutorialDialogController& Build(Node& parent);
    void Construct(PlayerSettings& player, AppAnalytics& analytics);

private:
    void ShowDialog(Callback<> onShowComplete) override;

    PlayerSettings* _player = nullptr;
    AppAnalytics* _analytics = nullptr;
};
