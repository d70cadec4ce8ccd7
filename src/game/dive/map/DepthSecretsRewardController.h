#pragma once

#include "game/dive/map/marks/DepthSecretsMarkLayers.h"

class DepthSecretsEnergyBarView;
class HideableCoinsCountView;
class HideableInventoryButtonView;
class RewardChestMechanicController;

// Collects the reward of a depth point: its bubbles pop one after the other, and their goods fly to the counters.
class DepthSecretsRewardController : public ScrollItemLifecycleInterceptor<DepthSecretsDepthPointView>
{
public:
    // Energy and helpers are added to the effects node while they fly.
    DepthSecretsRewardController(
        DepthSecretsEnergyBarView& energy, HideableCoinsCountView& coins, HideableInventoryButtonView& bag,
        Node& effects);

    bool CanAcceptReward() const { return _rewards->CanBeAccepted(); }
    // Credits the reward at once; the sequence only shows it. Its chests wait until OpenUncollectedChest delivers them.
    Sequence CollectReward();
    bool HasUncollectedChest() const;
    // Delivers one chest. Completes when the player has left its screen.
    Task<> OpenUncollectedChest();
    // Shows the bubbles of the reward at the next depth point.
    void UpdateViews();

private:
    Tween CreateAnimation(const DepthSecretsRewardSlotModel& slot, Vec2 from);

    Ref<DepthSecretsEnergyBarView> _energy;
    Ref<HideableCoinsCountView> _coins;
    Ref<HideableInventoryButtonView> _bag;
    Ref<Node> _effects;
    Service<DepthSecretsRewardService> _rewards;
    Service<const DepthSecretsDepthPointsSource> _depthPoints;
    Service<DepthSecretsPlayerSettings> _settings;
    Service<const DepthSecretsRemoteConfig> _config;
    Service<RewardChestMechanicController> _chests;
    Service<SoundManager> _sounds;
};
