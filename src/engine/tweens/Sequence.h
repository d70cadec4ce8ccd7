#pragma once

#include "engine/tweens/SequenceState.h"
#include "engine/tweens/Tween.h"

#include <utility>

// Tweens, pauses and callbacks that follow each other. It plays by itself from the next tween phase on, drives its
// tweens alone, and ends there at the earliest, also when it is empty.
//
//     Sequence sequence;
//     sequence.Append(Tween::Scale(node, 1.2f, 0.1f)).Join(Tween::Fade(node, 1, 0.1f)).AppendInterval(0.2f)
//             .AppendCallback(this, &T::OnShown).SetTag(this);
//     co_await sequence.Wait(token);
//
// Settings hold for the whole: an ease bends the time of all its steps. Tweens::Kill finds it by its tag, but no tween
// within it. An endless one ends when everything that it moves or calls is gone.
class Sequence : public TweenHandle<Sequence>
{
public:
    Sequence();

    // Behind everything that is there.
    const Sequence& Append(const Tween& tween) const { return Insert(_sequence->EndTime(), tween); }
    // Together with the step before.
    const Sequence& Join(const Tween& tween) const { return Insert(_sequence->JoinTime(), tween); }
    // At a time from the start; it may make the whole longer.
    const Sequence& Insert(double seconds, const Tween& tween) const;

    const Sequence& AppendInterval(float seconds) const;

    // A callback, or an owner and a method or function of its own.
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
