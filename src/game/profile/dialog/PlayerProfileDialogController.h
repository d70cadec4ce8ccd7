#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class PlayerProfileDialogProgressController;
class ProfilePanelController;

// Who the player is and how far the player has come.
class PlayerProfileDialogController : public BaseDialogController
{
public:
    static PlayerProfileDialogController& Build(Node& parent);

    // Call this right after opening the dialog.
    void SetupOpenedFrom(const std::string& placement);

    void OnSetup() override;
    void OnReset() override;

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    Service<AppAnalytics> _analytics;
    Ref<PlayerProfileDialogProgressController> _progressController;
    Ref<ProfilePanelController> _profilePanelController;
};
