#pragma once

#include "kit/goods/ContainerItemType.h"

#include <vector>

// Something in a chest. Bonus entries are only given for a video or a purchase.
struct RewardEntry
{
    ContainerItemType Kind = ContainerItemType::Coins;
    int Amount = 0;
    bool IsBonus = false;

    bool operator==(const RewardEntry&) const = default;
};

// Main entries first; in each half a kind stands once.
using DrawnReward = std::vector<RewardEntry>;
