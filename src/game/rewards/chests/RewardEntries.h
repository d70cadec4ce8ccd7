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

// Main entries come first, then bonus entries. In each of the two parts, a kind appears at most once.
using RewardEntries = std::vector<RewardEntry>;
