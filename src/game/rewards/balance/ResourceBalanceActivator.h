#pragma once

#include "game/rewards/balance/ResourceBalanceConfigProvider.h"

class AppAnalytics;
class GlobalEventManager;
class PlayerSettings;
class QuestsEvents;
class SegmentationPlayerSettings;

// The balance system works while it is switched on, the player's level lies in its window and the player's skill in
// this language is known.
class ResourceBalanceActivator : public Object
{
public:
    ResourceBalanceActivator(
        ResourceBalanceConfigProvider& config, PlayerSettings& player, SegmentationPlayerSettings& segmentation,
        GlobalEventManager& events, QuestsEvents& quests, AppAnalytics& analytics);

    Event<bool> OnActiveChanged;
    Event<MechanicsActivity> OnMechanicActiveChanged;

    bool IsActive() const { return _activity; }
    // Whether the system is active or not.
    bool IsMechanicActive(ResourceBalanceMechanicType mechanic) const;

private:
    bool AreConditionsMet() const;
    SkillSegmentType Segment() const;
    void UpdateActivity();
    void OnConfigChanged(const ResourceBalanceConfig& config);

    PlayerSettings& _player;
    SegmentationPlayerSettings& _segmentation;
    AppAnalytics& _analytics;
    ResourceBalanceConfig _config;
    bool _activity;
};
