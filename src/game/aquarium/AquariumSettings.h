#pragma once

#include "base/objects/Object.h"

class AppAnalytics;
class AquariumPlayerSettings;
class GlobalEventManager;
class PlayerSettings;

// The rules of the aquarium beside its screen. It keeps the shop's queues and counts in order when the player's data or
// language become others.
class AquariumSettings : public Object
{
public:
    static constexpr int CompleteLevelShellsBonus = 1;
    static constexpr int MaxOldPlayerBonusShellsCount = 50;

    AquariumSettings(
        AquariumPlayerSettings& aquariums, const PlayerSettings& player, GlobalEventManager& events,
        AppAnalytics& analytics);

    // From the first time that its screen was seen.
    bool IsAquariumAvailable() const;
    // The gift for somebody who had played before there were shells, and whether it is due.
    int OldPlayerBonusShellsCount() const;
    bool IsAquariumMigrateAvailable() const;

private:
    void Refresh();

    AquariumPlayerSettings& _aquariums;
    const PlayerSettings& _player;
};
