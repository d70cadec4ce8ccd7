#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class AquariumPlayerSettings;
class AquariumViewController;
class DialogsManager;

// The top of the aquarium's screen: the back button, the button for all aquariums, and the shells.
class AquariumHeaderController : public Component, public INavBarSetupListener
{
public:
    static AquariumHeaderController& Build(Node& parent, AquariumViewController& viewController, Callback<> onBack);

    Node& ShowcaseButtonTransform() const { return *_allAquariumButton; }
    // Draws attention to the button for all aquariums after a new one has arrived there.
    Tween PlayAllAquariumsUpdate();

    void OnNavBarSetup() override { UpdateAllAquariumsButton(); }

private:
    void UpdateAllAquariumsButton();
    void OnAllAquariumsClick();
    void OnShellsCountClick();
    void OnBackClick();

    Service<AquariumPlayerSettings> _settings;
    Service<DialogsManager> _dialogs;
    Service<AppAnalytics> _analytics;
    Ref<AquariumViewController> _viewController;
    Ref<Node> _allAquariumButton;
    Ref<Node> _allAquariumNotification;
    Callback<> _onBack;
};
