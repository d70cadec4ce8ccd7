#include "game/rewards/moneybox/MoneyBoxGameViewAnimator.h"

#include "engine/tweens/Ease.h"
#include "engine/tweens/Sequence.h"

void MoneyBoxGameViewAnimator::AppendTurns(
    const Sequence& sequence, std::initializer_list<float> angles, float stepDuration) const
{
    for (const float angle : angles)
        sequence.Append(Tween::Rotate(*_moneyBox, angle, stepDuration, _config.Mode).SetEase(Ease::Linear));
}

void MoneyBoxGameViewAnimator::StartRotationAnimation()
{
    Sequence sequence;
    AppendTurns(
        sequence, {_config.LeftAngle, _config.DefaultAngle, _config.RightAngle, _config.DefaultAngle},
        _config.RotationStepDuration);
    _moving = sequence.SetLoops(-1).SetLowFrameRate();
}

void MoneyBoxGameViewAnimator::StartTwitchAnimation()
{
    Sequence sequence;
    sequence.Append(Tween::Move(*_moneyBox, _config.EndPosition, _config.MoveStepDuration));
    AppendTurns(
        sequence, {_config.LeftAngle, _config.RightAngle, _config.LeftAngle, _config.RightAngle, _config.DefaultAngle},
        _config.TwitchStepDuration);
    _moving = sequence.Append(Tween::Move(*_moneyBox, _config.StartPosition, _config.MoveStepDuration))
                  .AppendInterval(_config.TwitchNextDelay)
                  .SetLoops(-1);
}

void MoneyBoxGameViewAnimator::StopAnimation()
{
    _moving.Kill();
    _moneyBox->SetRotation(_config.DefaultAngle);
    _moneyBox->SetPosition(_config.StartPosition);
}

void MoneyBoxGameViewAnimator::StartCoinsPanelScaleAnimation()
{
    Sequence sequence;
    _swelling = sequence.Append(Tween::Scale(*_storedIcons, _config.EndScale, _config.AnimationDuration))
                    .Append(Tween::Scale(*_storedIcons, _config.StartScale, _config.AnimationDuration))
                    .SetLoops(-1)
                    .SetLowFrameRate();
}

void MoneyBoxGameViewAnimator::StopCoinsPanelScaleAnimation()
{
    _swelling.Kill();
    _storedIcons->SetScale(_config.StartScale);
}

void MoneyBoxGameViewAnimator::OnDisable()
{
    _moving.Kill();
    _swelling.Kill();
}
