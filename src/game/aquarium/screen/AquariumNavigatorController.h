#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class AquariumPlayerSettings;
class AquariumsMetaInfo;
class AquariumView;
class AquariumViewController;
class DialogsManager;
class LocalizationUtils;

// Shows the aquarium that the player looked at last, with arrows to its neighbours.
class AquariumNavigatorController : public Component,
                                    public INavBarSetupListener,
                                    public INavBarActivateListener,
                                    public INavBarResetListener
{
public:
    static AquariumNavigatorController& Build(Node& parent, AquariumViewController& viewController);

    void OnNavBarSetup() override;
    void OnNavBarActivate() override;
    void OnNavBarReset() override;

private:
    void ChangeAquarium(int step);
    void ChangeButtonsState(AquariumView* view);

    Service<const AquariumsMetaInfo> _aquariums;
    Service<const AquariumPlayerSettings> _settings;
    Service<DialogsManager> _dialogs;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<AquariumViewController> _viewController;
    Ref<Node> _nextButton;
    Ref<Node> _prevButton;
};

// Tells the player that an aquarium opens later.
void ShowAquariumUnavailable(DialogsManager& dialogs, const LocalizationUtils& texts);
