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

// Where the chests of a month stand and what is in them.
struct RuvuvovodConfig
{
    // The part of all stars of the month that each target lies behind the one before. The last is the whole month.
    std::vector<float> ChestStarFactor;
    // By their ids: while finds are missing, and after the last one.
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
