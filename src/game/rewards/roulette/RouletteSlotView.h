#pragma once

#include "engine/nodes/Component.h"
#include "kit/goods/ContainerItemType.h"

#include <string>

struct RouletteRewardInfo;

// The prize in one slot of the wheel. Its node is in the middle of the wheel and rotated towards the slot.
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

// The number of spins as badges show it.
std::string RouletteSpinsText(int spins);
