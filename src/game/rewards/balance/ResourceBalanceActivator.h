#pragma once

#include "game/rewards/balance/ResourceBalanceConfigProvider.h"

class AppAnalytics;
class GlobalEventManager;
class PlayerSettings;
class QuestsEvents;
class SegmentationPlayerSettings;

// Decides whether the balance system is active: it must be switched on, the player's level must be in its range, and
// the player's skill in this language must be known.
class ResourceBalanceActivator : public Object
{
public:
    ResourceBalanceActivator(
        ResourceBalanceConfigProvider& config, PlayerSettings& player, SegmentationPlayerSettings& segmentation,
        GlobalEventManager& events, QuestsEvents& quests, AppAnalytics& analytics);

    Event<bool> OnActiveChanged;
    Event<MechanicsActivity> OnMechanicActiveChanged;

    bool IsActive() const { return _activity; }
    // Only checks the mechanic's own switch, not whether the system is active.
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
