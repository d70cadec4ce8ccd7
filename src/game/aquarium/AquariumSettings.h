#pragma once

#include "base/objects/Object.h"

class AppAnalytics;
class AquariumPlayerSettings;
class GlobalEventManager;
class PlayerSettings;

// The aquarium's rules that apply outside its screen. Also updates the shop's queues and counts when the player's data
// is restored or the language changes.
class AquariumSettings : public Object
{
public:
    static constexpr int CompleteLevelShellsBonus = 1;
    static constexpr int MaxOldPlayerBonusShellsCount = 50;

    AquariumSettings(
        AquariumPlayerSettings& aquariums, const PlayerSettings& player, GlobalEventManager& events,
        AppAnalytics& analytics);

    // True once the player has seen the aquarium's screen.
    bool IsAquariumAvailable() const;
    // The gift for somebody who had played before there were shells, and whether it is due.
    int OldPlayerBonusShellsCount() const;
    bool IsAquariumMigrateAvailable() const;

private:
    void Refresh();

    AquariumPlayerSettings& _aquariums;
    const PlayerSettings& _player;
};
