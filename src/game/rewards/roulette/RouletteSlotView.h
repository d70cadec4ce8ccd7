#pragma once

#include "engine/nodes/Component.h"
#include "kit/goods/ContainerItemType.h"

#include <string>

struct RouletteRewardInfo;

// What one field of the wheel brings. It stands in the middle of the wheel and is turned to its field.
class RouletteSlotView : public Component
{
public:
    static RouletteSlotView& Build(Node& wheel, ContainerItemType itemType, int count);

    // Where the prize starts its flight.
    Node& GetRewardTransform() const { return *_icon; }

private:
    Ref<Node> _icon;
};

// A row in the list of chances.
class RouletteInfoItemView : public Component
{
public:
    static RouletteInfoItemView& Build(Node& list, const RouletteRewardInfo& reward, const std::string& chance);
};

// How a badge tells a number of spins.
std::string RouletteSpinsText(int spins);
