#pragma once

#include "engine/nodes/Node.h"

// Adds what is behind the list of the shop, with the sea at the lower edge.
void AddShopBackground(Node& parent);
// Adds what is in front of the list: the awning and the bar with the title. Returns the node for the bar's contents.
Node& AddShopHeader(Node& parent);

// The height of the bar below the upper edge of the safe area, and the height of the awning below the bar.
constexpr float ShopHeaderHeight = 184;
constexpr float ShopAwningHeight = 106;
