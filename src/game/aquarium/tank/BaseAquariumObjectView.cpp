#include "game/aquarium/tank/BaseAquariumObjectView.h"

Tween BaseAquariumObjectView::Show(bool isAnimated)
{
    constexpr float duration = 0.5f;
    GetNode().SetOpacity(isAnimated ? 0 : 1);
    GetNode().SetActive(true);
    return isAnimated ? Tween::Fade(this, 1, duration) : Tween();
}

Tween BaseAquariumObjectView::Hide(bool isAnimated)
{
    constexpr float duration = 0.3f;
    GetNode().SetOpacity(1);
    if (isAnimated)
        return Tween::Fade(this, 0, duration)
            .OnComplete(this, [](BaseAquariumObjectView& self) { self.GetNode().SetActive(false); });
    GetNode().SetActive(false);
    return {};
}
