#pragma once

#include "base/collections/OrderedMap.h"
#include "game/daily/CalendarMonthInfo.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

struct MonthChest
{
    const char* Id;
    const char* Picture;
};

// The chests of a month, from the first star target to the last.
constexpr std::array MonthChests{
    MonthChest{"daily_wood", "items/chest-wood"}, MonthChest{"daily_teal", "items/chest-teal"},
    MonthChest{"daily_coral", "items/chest-coral"}, MonthChest{"daily_violet", "items/chest-violet"}};
static_assert(MonthChests.size() == DailyLevelConstants::StarTargetsCount);

struct RuvuvovodRewardChest
{
    std::string ChestId;
    GetBonusType BonusType = GetBonusType::InApp;
    std::vector<RewardSlot> Reward;

    void Check() const { RefuseIf(Reward.empty(), "the chest is empty"); }

    void Fields(Archive& a)
    {
        a("chest_id", ChestId);
        a("get_bonus_type", BonusType);
        a("reward", Reward);
    }
};

// How many stars open the chests of a month, and what is in them.
struct RuvuvovodConfig
{
    // How much of the month's stars each chest needs beyond the one before it, from 0 to 1. The last chest always needs
    // all stars.
    std::vector<float> ChestStarFactor;
    // The chests by their ids: the first while the player still lacks finds, the second once they have them all.
    OrderedMap<std::string, RuvuvovodRewardChest> ChestRewardsWithCollections;
    OrderedMap<std::string, RuvuvovodRewardChest> ChestRewardsWithoutCollections;

    void Check() const;

    void Fields(Archive& a)
    {
        a("chest_star_factor", ChestStarFactor);
        a("chest_rewards_with_collections", ChestRewardsWithCollections);
        a("chest_rewards_without_collections", ChestRewardsWithoutCollections);
    }
};

class RuvuvovodRemoteConfig : public JsonConfig<RuvuvovodConfig>
{
public:
    RuvuvovodRemoteConfig() : JsonConfig("ruvuvovod_config") {}
};
