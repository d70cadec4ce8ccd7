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
    void Construct(
        PlayerSettings& player, const PacksConfig& packs, GameRouterController& router, GlobalEventManager& events);

    void OnCreate() override;
    // Shows how far the player is.
    void OnSetup() override;
    void OnBack() override;

private:
    void OnScroll();

    PlayerSettings* _player = nullptr;
    const PacksConfig* _packs = nullptr;
    GameRouterController* _router = nullptr;
    Ref<ScrollView> _list;
    std::vector<Ref<PackItemView>> _packItemViews;
};
