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
    Tween::Rotate(this, _degrees, _duration, RotateMode::AddLocal)
        .SetEase(Ease::Linear)
        .SetLoops(-1, Loop::Incremental);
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
        .Append(Tween::Scale(this, 1, _stepDuration).SetEase(Ease::InOutSine))
        .AppendInterval(_repeatDelay)
        .SetLoops(-1)
        .SetTag(this);
}

void ScaleAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetScale(1);
}

void TwitchAnimation::Play()
{
    Stop();
    Sequence twitch;
    twitch.Append(Tween::Rotate(this, _degrees, _stepDuration))
        .Append(Tween::Rotate(this, -_degrees, 2 * _stepDuration))
        .Append(Tween::Rotate(this, 0, _stepDuration))
        .SetTag(this);
}

void TwitchAnimation::Stop()
{
    Tweens::Kill(this);
    GetNode().SetRotation(0);
}
