#include "kit/effects/CrossFade.h"

#include "engine/drawing/pictures/Image.h"

Tween DoCrossFadeImage(Image& from, Image& to, float duration, Ease ease)
{
    to.SetAlpha(0);
    to.GetNode().SetActive(true);
    const auto show = [disappearing = Ref(from)](Image& appearing, float progress)
    {
        appearing.SetAlpha(progress);
        if (disappearing)
            disappearing->SetAlpha(1 - progress);
    };
    return Tween::Value(&to, 0.f, 1.f, duration, show)
        .SetEase(ease)
        .OnComplete(&from, [](Image& faded) { faded.GetNode().SetActive(false); });
}
