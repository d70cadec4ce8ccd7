#include "game/effects/HintView.h"

#include "game/widgets/Shapes.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::array hintSprites{
    "icons/hint-seahorse", "icons/hint-crab", "icons/hint-jellyfish", "icons/hint-starfish", "icons/spin"};
}

HintView& HintView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({112, 112}), hintSprites.front()).GetNode().Add<HintView>();
}

void HintView::SetSpriteId(int id)
{
    Find<Image>()->SetPicture(hintSprites[size_t(std::clamp(id, 0, int(hintSprites.size()) - 1))]);
}
