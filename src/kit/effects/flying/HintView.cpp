#include "kit/effects/flying/HintView.h"

#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::array Goods{
    ContainerItemType::Hint_1, ContainerItemType::Hint_2, ContainerItemType::Hint_3, ContainerItemType::Hint_4,
    ContainerItemType::Spins};

std::string SpriteOf(int id)
{
    return InventoryItemsSpriteConfig::GetContainerItemSprite(Goods[size_t(id)]);
}
}

HintView& HintView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({112, 112}), SpriteOf(0)).GetNode().Add<HintView>();
}

void HintView::SetSpriteId(int id)
{
    _spriteId = std::clamp(id, 0, int(Goods.size()) - 1);
    Find<Image>()->SetPicture(SpriteOf(_spriteId));
}
