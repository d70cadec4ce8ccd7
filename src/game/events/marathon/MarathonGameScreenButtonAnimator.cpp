#include "game/events/marathon/MarathonGameScreenButtonAnimator.h"

#include "base/log/Dbg.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "game/events/marathon/MarathonDialogContentAnimationConfig.h"

namespace
{
constexpr MarathonDialogContentAnimationConfig Config;
}

void MarathonGameScreenButtonAnimator::Setup(int startScore)
{
    _scoreCounter = startScore;
    UpdateScore();
}

Tween MarathonGameScreenButtonAnimator::AnimateCounter(int startValue, int delta)
{
    _count.Complete();
    _count = Tween::Value(
                 this, _scoreCounter, startValue + delta, Config.TextUpdateDuration,
                 &MarathonGameScreenButtonAnimator::OnTextUpdate)
                 .SetDelay(Config.TextUpdateDelay);
    return _count;
}

// Numbers that come faster than the label can shrink are left out; the last one is always shown.
void MarathonGameScreenButtonAnimator::OnTextUpdate(int value)
{
    _scoreCounter = value;
    if (_scoreCounter != _shownScore && !_punch.IsPlaying())
        Punch();
}

void MarathonGameScreenButtonAnimator::Punch()
{
    const float duration = Config.GameButtonTextPunchDuration;
    Sequence punch;
    punch.Append(Tween::Scale(this, Config.GameButtonTextPunchValue, duration * 0.66f))
        .AppendCallback(this, &MarathonGameScreenButtonAnimator::UpdateScore)
        .Append(Tween::Scale(this, 1, duration * 0.33f))
        .OnComplete(this, [](MarathonGameScreenButtonAnimator& self) { self.OnTextUpdate(self._scoreCounter); });
    _punch = punch;
}

void MarathonGameScreenButtonAnimator::UpdateScore()
{
    Dbg::Log("Score counter:", _scoreCounter);
    _shownScore = _scoreCounter;
    Find<Label>()->SetText(std::to_string(_shownScore));
}
