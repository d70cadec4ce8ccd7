#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/aquarium/AquariumId.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class AquariumViewController;
class Image;
class InputController;
class Label;
class LocalizationUtils;
class NavBarController;

// Celebrates an aquarium that is full, with nothing else on the screen, and leads on to the next one.
class AquariumCompleteController : public Component, public INavBarResetListener
{
public:
    // The controls are hidden during the celebration.
    static AquariumCompleteController& Build(Node& parent, AquariumViewController& viewController, Node& controls);

    bool IsShown() const { return GetNode().IsActive(); }
    Sequence CompleteAquarium(AquariumId unlockedAquariumId);
    void OnNavBarReset() override;

private:
    void OnContinueClick();
    void OnHidden();

    Service<NavBarController> _navBar;
    Service<InputController> _input;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<AquariumViewController> _viewController;
    Ref<Image> _newAquariumIcon;
    Ref<Label> _newAquariumText;
    AquariumId _unlockedAquariumId = AquariumId::Italy;
};
