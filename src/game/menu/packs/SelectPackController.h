#pragma once

#include "engine/controls/ScrollView.h"
#include "game/screens/router/RouterObjectsManager.h"

class GameRouterController;
class GlobalEventManager;
class PackItemView;
class PacksConfig;
class PlayerSettings;

// The list of all packs; those at its edges fade. No screen shows it yet.
class SelectPackController : public Component, public IRouterSetupListener, public IRouterBackListener
{
public:
    static SelectPackController& Build(Node& parent);
    void Construct(GlobalEventManager& events);

    void OnCreate() override;
    // Shows how far the player is.
    void OnSetup() override;
    void OnBack() override;

private:
    void OnScroll();

    Service<PlayerSettings> _player;
    Service<const PacksConfig> _packs;
    Service<GameRouterController> _router;
    Ref<ScrollView> _list;
    std::vector<Ref<PackItemView>> _packItemViews;
};
