#include "game/daily/chests/RuvuvovodConfig.h"

void RuvuvovodConfig::Check() const
{
    RefuseIf(ChestStarFactor.size() < MonthChests.size(), "a chest has no place in the month");
    // A chest that needs no stars would open in every month that the player only looks at.
    for (size_t i = 0; i + 1 < MonthChests.size(); ++i)
        RefuseIf(!(ChestStarFactor[i] > 0 && ChestStarFactor[i] <= 1), "a part of the month is not from 0 to 1");
    for (const MonthChest& chest : MonthChests)
        RefuseIf(
            !ChestRewardsWithCollections.Contains(chest.Id) || !ChestRewardsWithoutCollections.Contains(chest.Id),
            std::string("the chest ") + chest.Id + " is missing");
}
