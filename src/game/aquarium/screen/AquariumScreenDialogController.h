#pragma once

#include "base/events/Event.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class AquariumCompleteController;
class AquariumPlayerSettings;
class NavBarFrameRouterController;

// The aquarium over the final screen of a level.
class AquariumScreenDialogController : public BaseDialogController
{
public:
    static AquariumScreenDialogController& Build(Node& parent);

    // Raised when the dialog has closed because the player wants to earn shells. Listeners are removed at the next
    // opening.
    Event<> OnPlay;

    bool IsCancelable() const override;

    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;

private:
    NavBarFrameRouterController& Router() const;
    void LeaveToPlay();

    Service<AquariumPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Ref<AquariumCompleteController> _complete;
};
