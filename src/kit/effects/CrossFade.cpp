#include "kit/effects/CrossFade.h"

#include "engine/drawing/pictures/Image.h"

Tween DoCrossFadeImage(Image& from, Image& to, float duration, Ease ease)
{
    to.SetAlpha(0);
    to.GetNode().SetActive(true);
    const auto show = [leaving = Ref(from)](Image& coming, float part)
    {
        coming.SetAlpha(part);
        if (leaving)
            leaving->SetAlpha(1 - part);
    };
    return Tween::Value(&to, 0.f, 1.f, duration, show)
        .SetEase(ease)
        .OnComplete(&from, [](Image& left) { left.GetNode().SetActive(false); });
}
