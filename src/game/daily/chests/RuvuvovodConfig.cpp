#include "game/daily/chests/RuvuvovodConfig.h"

#include "base/log/Dbg.h"

bool RuvuvovodConfig::IsUsable() const
{
    if (ChestStarFactor.size() < MonthChestIds.size())
        return false;
    // A target at no stars would open its chest in every month that the player leafs to.
    for (size_t i = 0; i + 1 < MonthChestIds.size(); ++i)
        if (!(ChestStarFactor[i] > 0 && ChestStarFactor[i] <= 1))
            return false;
    const auto isThere = [this](const char* id)
    { return ChestRewardsWithCollections.Contains(id) && ChestRewardsWithoutCollections.Contains(id); };
    return std::ranges::all_of(MonthChestIds, isThere);
}

void RuvuvovodRemoteConfig::OnParseComplete()
{
    if (!GetConfigData().IsUsable())
        Dbg::LogWarning("[DailyLevel]", Name(), "lacks a chest or its place; the built-in document counts");
}
