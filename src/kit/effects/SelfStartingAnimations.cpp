#include "kit/effects/SelfStartingAnimations.h"

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"

void SelfStartingAnimation::OnEnable()
{
    if (IsPlayAutomatically)
        Play();
}

void MoveAnimation::Play()
{
    Tween::Move(this, _endPosition, _duration).SetEase(_ease).SetLoops(_loops);
}

void MoveAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetPosition(_endPosition);
}

void RotationAnimation::Play()
{
    Stop();
    Tween::Rotate(this, _degrees, _duration, Mode).SetEase(Ease::Linear).SetLoops(IsLoop ? -1 : 1, Loop::Incremental);
}

void RotationAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetRotation(0);
}

void ScaleAnimation::Play()
{
    Stop();
    Sequence pulse;
    pulse.Append(Tween::Scale(this, _targetScale, _stepDuration).SetEase(Ease::InOutSine))
        .Append(Tween::Scale(this, StartScale, _stepDuration).SetEase(Ease::InOutSine))
        .AppendInterval(_repeatDelay)
        .SetLoops(IsLoop ? -1 : 1, LoopType)
        .SetTag(this);
}

void ScaleAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetScale(StartScale);
}

Tween TwitchAnimation::StartAnimation()
{
    Stop();
    Sequence twitch;
    return twitch.Append(Tween::Rotate(this, _degrees, _stepDuration, Mode))
        .Append(Tween::Rotate(this, -_degrees, 2 * _stepDuration, Mode))
        .Append(Tween::Rotate(this, _startAngle, _stepDuration, Mode))
        .SetLoops(IsLoop ? -1 : 1, Loop::Incremental)
        .SetTag(this);
}

void TwitchAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetRotation(_startAngle);
}
