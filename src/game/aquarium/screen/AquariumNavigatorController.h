#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class AquariumPlayerSettings;
class AquariumsMetaInfo;
class AquariumView;
class AquariumViewController;
class DialogsManager;
class GlobalEventManager;
class LocalizationUtils;

// Brings back the aquarium that was looked at last, and steps to its neighbours.
class AquariumNavigatorController : public Component,
                                    public INavBarSetupListener,
                                    public INavBarActivateListener,
                                    public INavBarResetListener
{
public:
    static AquariumNavigatorController& Build(Node& parent, AquariumViewController& viewController);
    void Construct(
        const AquariumsMetaInfo& aquariums, const AquariumPlayerSettings& settings, DialogsManager& dialogs,
        const LocalizationUtils& texts, AppAnalytics& analytics, GlobalEventManager& events);

    void OnNavBarSetup() override;
    void OnNavBarActivate() override;
    void OnNavBarReset() override;

private:
    void ChangeAquarium(int step);
    void ChangeButtonsState(AquariumView* view);
    void OnPlayerSettingsRestored();

    const AquariumsMetaInfo* _aquariums = nullptr;
    const AquariumPlayerSettings* _settings = nullptr;
    DialogsManager* _dialogs = nullptr;
    const LocalizationUtils* _texts = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<AquariumViewController> _viewController;
    Ref<Node> _nextButton;
    Ref<Node> _prevButton;
};

// Tells the player that an aquarium opens later.
void ShowAquariumUnavailable(DialogsManager& dialogs, const LocalizationUtils& texts);
