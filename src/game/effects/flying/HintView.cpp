#include "game/effects/flying/HintView.h"

#include "game/widgets/Shapes.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::array HintSprites{
    "icons/hint-seahorse", "icons/hint-crab", "icons/hint-jellyfish", "icons/hint-starfish", "icons/spin"};
}

HintView& HintView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({112, 112}), HintSprites.front()).GetNode().Add<HintView>();
}

void HintView::SetSpriteId(int id)
{
    Find<Image>()->SetPicture(HintSprites[size_t(std::clamp(id, 0, int(HintSprites.size()) - 1))]);
}
