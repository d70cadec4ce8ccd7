#include "game/consent/tracking/PreAttDialogAnimator.h"

namespace
{
constexpr float FadeSeconds = 0.3f;
}

void PreAttDialogAnimator::Init()
{
    GetNode().SetOpacity(0);
    GetNode().SetActive(false);
}

Tween PreAttDialogAnimator::ShowDialog()
{
    GetNode().SetActive(true);
    return Tween::Fade(this, 1, FadeSeconds);
}

Tween PreAttDialogAnimator::HideDialog()
{
    return Tween::Fade(this, 0, FadeSeconds);
}
