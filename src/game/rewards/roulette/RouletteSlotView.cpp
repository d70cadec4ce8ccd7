#include "game/rewards/roulette/RouletteSlotView.h"

#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/roulette/RouletteController.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Large amounts of coins are shown as a heap.
std::string RoulettePrizePicture(ContainerItemType itemType, int count)
{
    constexpr int heap = 100;
    if (itemType == ContainerItemType::Coins && count >= heap)
        return "items/coins-3";
    return InventoryItemsSpriteConfig::GetSpriteOrNone(itemType);
}

std::string RoulettePrizeText(ContainerItemType itemType, int count)
{
    if (count < 2)
        return "";
    return (itemType == ContainerItemType::Coins ? "" : "×") + std::to_string(count);
}
}

RouletteSlotView& RouletteSlotView::Build(Node& wheel, ContainerItemType itemType, int count)
{
    Node& root = wheel.AddNode("Slot", Place::Center({}));
    auto& view = root.Add<RouletteSlotView>();
    const std::string text = RoulettePrizeText(itemType, count);
    const Place icon = text.empty() ? Place::Center({132, 132}, {0, 232}) : Place::Center({108, 108}, {0, 244});
    view._icon = AddImage(root, icon, RoulettePrizePicture(itemType, count)).GetNode();
    AddLabel(root, Place::Center({112, 52}, {0, 156}), Style::SmallButton, text);
    return view;
}

RouletteInfoItemView& RouletteInfoItemView::Build(
    Node& list, const RouletteRewardInfo& reward, const std::string& chance)
{
    Node& root = list.AddNode("Chance", Place::Top({776, 120}));
    AddLabel(root, Place::Right({280, 64}, 8), Style::RowLabel, chance, Colors::TextBlue, AlignX::Right);
    AddImage(root, Place::Left({96, 96}, 8), RoulettePrizePicture(reward.ItemType, reward.ItemCount));
    const std::string amount = RoulettePrizeText(reward.ItemType, reward.ItemCount);
    AddLabel(
        root, Place::Left({280, 64}, 128), Style::RowLabel, amount.empty() ? "×1" : amount, Colors::Ink, AlignX::Left);
    AddColorRect(root, Place::BottomRow(3), Colors::Divider);
    return root.Add<RouletteInfoItemView>();
}

std::string RouletteSpinsText(int spins)
{
    return spins > InventoryController::AmountShowCap ? "99+" : std::to_string(spins);
}
