#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/aquarium/AquariumId.h"

class AppAnalytics;
class AquariumViewController;
class Image;
class InputController;
class Label;
class LocalizationUtils;
class NavBarController;

// Celebrates an aquarium that is full, with nothing else on the screen, and leads on to the next one.
class AquariumCompleteController : public Component
{
public:
    // The controls of the screen make room meanwhile.
    static AquariumCompleteController& Build(Node& parent, AquariumViewController& viewController, Node& controls);
    void Construct(
        NavBarController& navBar, InputController& input, const LocalizationUtils& texts, AppAnalytics& analytics);

    bool IsShown() const { return GetNode().IsActive(); }
    Sequence CompleteAquarium(AquariumId unlockedAquariumId);

private:
    void OnContinueClick();
    void OnHidden();

    NavBarController* _navBar = nullptr;
    InputController* _input = nullptr;
    const LocalizationUtils* _texts = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<AquariumViewController> _viewController;
    Ref<Image> _newAquariumIcon;
    Ref<Label> _newAquariumText;
    AquariumId _unlockedAquariumId = AquariumId::Italy;
};
