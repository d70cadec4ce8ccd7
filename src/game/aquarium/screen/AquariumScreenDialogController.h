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
    using Super = BaseDialogController;

    static AquariumScreenDialogController& Build(Node& parent);
    void Construct(AquariumPlayerSettings& settings, AppAnalytics& analytics);

    // When it has closed because the player wants to earn shells. Its listeners are those of one opening.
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

    AquariumPlayerSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<AquariumCompleteController> _complete;
};
