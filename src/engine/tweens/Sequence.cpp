#include "engine/tweens/Sequence.h"

#include "engine/tweens/Tweens.h"

Sequence::Sequence() : Sequence(std::make_shared<SequenceState>())
{
    Tweens::Running().Add(State());
}

Sequence::Sequence(std::shared_ptr<SequenceState> state) : TweenHandle(state), _sequence(std::move(state)) {}

const Sequence& Sequence::Insert(double seconds, const Tween& tween) const
{
    _sequence->Insert(seconds, tween.State());
    return *this;
}

const Sequence& Sequence::AppendInterval(float seconds) const
{
    _sequence->AppendInterval(seconds);
    return *this;
}
