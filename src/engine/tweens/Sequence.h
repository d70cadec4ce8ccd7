#pragma once

#include "engine/tweens/SequenceState.h"
#include "engine/tweens/Tween.h"

#include <utility>

// Tweens, pauses and callbacks that follow each other. A sequence starts by itself in the next tween phase and cannot
// end before that, even when it is empty. Its tweens no longer play by themselves.
//
//     Sequence sequence;
//     sequence.Append(Tween::Scale(node, 1.2f, 0.1f)).Join(Tween::Fade(node, 1, 0.1f)).AppendInterval(0.2f)
//             .AppendCallback(this, &T::OnShown).SetTag(this);
//     co_await sequence.Wait(token);
//
// Settings apply to the whole sequence: an ease changes the timing of all its steps. Tweens::Kill finds a sequence by
// its tag, but not the tweens within it. An endless sequence ends when everything that it moves or calls is gone.
class Sequence : public TweenHandle<Sequence>
{
public:
    Sequence();

    // Starts the tween after everything that was added before.
    const Sequence& Append(const Tween& tween) const { return Insert(_sequence->EndTime(), tween); }
    // Starts the tween together with the previous step.
    const Sequence& Join(const Tween& tween) const { return Insert(_sequence->JoinTime(), tween); }
    // Starts the tween at this time after the start of the sequence, which becomes longer if necessary.
    const Sequence& Insert(double seconds, const Tween& tween) const;

    const Sequence& AppendInterval(float seconds) const;

    // Takes a callback, or an owner together with a method or a function.
    template <class... Function>
    const Sequence& AppendCallback(Function... function) const
    {
        return InsertCallback(_sequence->EndTime(), std::move(function)...);
    }
    template <class... Function>
    const Sequence& InsertCallback(double seconds, Function... function) const
    {
        _sequence->Insert(seconds, Callback<>(std::move(function)...));
        return *this;
    }

private:
    explicit Sequence(std::shared_ptr<SequenceState> state);

    std::shared_ptr<SequenceState> _sequence;
};
