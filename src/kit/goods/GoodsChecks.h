#pragma once

#include "kit/goods/GoodsMap.h"

#include <vector>

// Checks the goods in a document: at least one can be delivered, and no amount is negative.
bool GivesSomething(const GoodsMap& goods);
// The same for a choice from which one kind is drawn, in one of its amounts: every possible draw must deliver
// something.
bool GivesSomething(const OrderedMap<ContainerItemType, std::vector<int>>& choice);
