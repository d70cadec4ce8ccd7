#pragma once

#include "engine/nodes/Node.h"

// Behind the list of the shop: its ground, and the sea at the lower edge.
void AddShopGround(Node& parent);
// In front of it: the awning and the bar with the title. Answers the node for what stands in the bar.
Node& AddShopHeader(Node& parent);

// From the upper edge of the safe area to the lower edge of the bar, and of the awning.
constexpr float ShopHeaderHeight = 184;
constexpr float ShopAwningHeight = 106;
