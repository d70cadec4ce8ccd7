#include "game/screens/loading/LoadingScreenAnimator.h"

#include "engine/tweens/Sequence.h"

namespace
{
struct LoadingScreenAnimatorConfig
{
    static constexpr float Duration = 0.3f;
};

constexpr float LapSeconds = 4;
constexpr float FlipSeconds = 0.3f;
constexpr float PulseSeconds = 0.6f;

// Half a lap, over the top or the bottom of the area.
Sequence Swim(Node& fish, Vec2 middle, Vec2 end)
{
    Sequence path;
    path.Append(Tween::Move(fish, middle, LapSeconds / 4).SetEase(Ease::Linear))
        .Append(Tween::Move(fish, end, LapSeconds / 4).SetEase(Ease::Linear))
        .SetEase(Ease::InOutSine);
    return path;
}
}

void LoadingScreenAnimator::PlayShowAnimation(Callback<> onComplete)
{
    GetNode().SetOpacity(0);
    Fade(1, std::move(onComplete));
}

void LoadingScreenAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    Fade(0, std::move(onComplete));
}

void LoadingScreenAnimator::Fade(float opacity, Callback<> onComplete)
{
    Sequence sequence;
    sequence.Append(Tween::Fade(GetNode(), opacity, LoadingScreenAnimatorConfig::Duration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void LoadingScreenAnimator::OnEnable()
{
    const Vec2 half = _fish->Parent()->Size() * 0.5f;
    _fish->SetPosition({-half.X, 0});
    _fish->SetScale(1);
    Sequence lap;
    lap.Append(Swim(*_fish, {0, half.Y}, {half.X, 0}))
        .Append(Tween::ScaleX(*_fish, -1, FlipSeconds))
        .Append(Swim(*_fish, {0, -half.Y}, {-half.X, 0}))
        .Append(Tween::ScaleX(*_fish, 1, FlipSeconds))
        .SetLoops(-1)
        .SetTag(this);

    // The picture looks to the left.
    const Vec2 mirrored{-1, 1};
    _body->SetScale(mirrored);
    Sequence pulse;
    pulse.Append(Tween::Scale(*_body, {-1.04f, 0.97f}, PulseSeconds).SetEase(Ease::InOutSine))
        .Append(Tween::Scale(*_body, mirrored, PulseSeconds).SetEase(Ease::InOutSine))
        .SetLoops(-1)
        .SetTag(this);
}
