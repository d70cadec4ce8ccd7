#include "kit/effects/CrossFade.h"

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tweens.h"

namespace
{
constexpr float SoftFadeSeconds = 0.3f;
}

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

Tween FadeIn(Node& node)
{
    Tweens::Kill(node);
    if (!node.IsActive())
        node.SetOpacity(0);
    node.SetActive(true);
    node.SetTouchable(true);
    return Tween::Fade(node, 1, SoftFadeSeconds);
}

Tween FadeOut(Node& node)
{
    if (!node.IsActive())
        return {};
    Tweens::Kill(node);
    node.SetTouchable(false);
    return Tween::Fade(node, 0, SoftFadeSeconds).OnComplete(&node, [](Node& faded) { faded.SetActive(false); });
}
