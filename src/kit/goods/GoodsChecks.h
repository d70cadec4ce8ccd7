#pragma once

#include "kit/goods/GoodsMap.h"

#include <vector>

// For documents: whether the player gets something, and only what can be given.
bool GivesSomething(const GoodsMap& goods);
// The same where chance takes one kind in one of its amounts.
bool GivesSomething(const OrderedMap<ContainerItemType, std::vector<int>>& choice);
