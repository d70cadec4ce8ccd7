#include "game/rewards/roulette/RouletteDialogAnimator.h"

namespace
{
constexpr float WheelShowDelay = 0.15f;
constexpr float WheelShowInterval = 0.3f;
}

void RouletteDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _scenery->SetOpacity(0);
    _wheel->SetOpacity(0);
    _wheel->SetScale(0);
    Sequence sequence;
    sequence.Insert(0, Tween::Fade(*_scenery, 1, WheelShowInterval))
        .Insert(WheelShowDelay, Tween::Fade(*_wheel, 1, WheelShowInterval))
        .Insert(WheelShowDelay, Tween::Scale(*_wheel, 1.1f, 0.66f * WheelShowInterval))
        .Insert(WheelShowDelay + 0.66f * WheelShowInterval, Tween::Scale(*_wheel, 1, 0.33f * WheelShowInterval))
        .SetTag(GetNode());
    DialogAnimator::PlayShowAnimation(std::move(onComplete));
}

void RouletteDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    Sequence sequence;
    sequence.Append(Tween::Fade(*_wheel, 0, WheelShowInterval))
        .Join(Tween::Scale(*_wheel, 0, WheelShowInterval))
        .Join(Tween::Fade(*_scenery, 0, WheelShowInterval))
        .SetTag(GetNode());
    DialogAnimator::PlayCloseAnimation(std::move(onComplete));
}
