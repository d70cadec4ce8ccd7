#include "game/rewards/chests/ChestLook.h"

namespace
{
constexpr ChestLook WoodChest{"items/chest-wood", "items/chest-wood-open"};
constexpr ChestLook CoralChest{"items/chest-coral", "items/chest-coral-open"};

constexpr std::pair<std::string_view, ChestLook> OwnLooks[] = {
    {"aquarium_1", WoodChest},
    {"aquarium_3", CoralChest},
    {"month_1", WoodChest},
    {"month_3", CoralChest},
    {"month_4", RewardConfig::ExtraRewardConfig},
    {"trade_wooden", WoodChest},
    {"trade_golden", CoralChest},
    {"trade_ruby", RewardConfig::ExtraRewardConfig},
    {"gift_bottle", {"items/gift-bottle", "items/gift-bottle-open"}},
    {"gift_shell", {"items/gift-shell", "items/gift-shell-open"}},
    {"gift_chest", {"items/gift-box", "items/gift-box-open"}},
};
}

const ChestLook& ChestLookOf(std::string_view chestId)
{
    for (const auto& [id, look] : OwnLooks)
        if (id == chestId)
            return look;
    return RewardConfig::CommonRewardConfig;
}
