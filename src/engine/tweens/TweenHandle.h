#pragma once

#include "base/container/TypeId.h"
#include "engine/input/InputController.h"
#include "engine/tweens/TweenState.h"

#include <memory>
#include <utility>

// What tweens and sequences have in common. Handles are cheap to copy, and harmless after their tween has ended.
// Settings return Self, so that they can be chained.
template <class Self>
class TweenHandle
{
public:
    const Self& SetEase(Ease ease) const
    {
        return With([&](auto& state) { state.Options.Curve = ease; });
    }
    // Within a sequence, the delay still applies only to this tween. Set delay and loops before adding it to the
    // sequence.
    const Self& SetDelay(float seconds) const
    {
        return With([&](auto& state) { state.SetDelay(seconds); });
    }
    // Less than 0 rounds means for ever. Within a sequence an endless tween plays one round.
    const Self& SetLoops(int rounds, Loop kind = Loop::Restart) const
    {
        return With([&](auto& state) { state.SetLoops(rounds, kind); });
    }
    // An object or a text by which Tweens::Kill and the like find it.
    const Self& SetTag(const TweenTag& tag) const
    {
        return With([&](auto& state) { state.Options.Tag = tag; });
    }
    // Takes effect at once; 2 plays twice as fast. Within a sequence, only the speed of the whole sequence counts.
    const Self& SetSpeed(float speed) const
    {
        return With([&](auto& state) { state.Options.Speed = speed > 0 ? speed : 0; });
    }
    // Runs on real frame time, whatever the game's time scale is.
    const Self& SetUnscaled() const
    {
        return With([](auto& state) { state.Options.IsUnscaled = true; });
    }
    // For endless movements on a screen where nothing else happens: the tween moves only twelve times a second, so that
    // fewer frames have to be drawn.
    const Self& SetLowFrameRate() const
    {
        return With([](auto& state) { state.Options.HasLowFrameRate = true; });
    }

    // Each of these takes a callback, or an owner together with a method or a function: OnComplete(this, &T::OnArrive).
    // Listeners are called in the order in which they were added.
    template <class... Listener>
    const Self& OnStart(Listener... listener) const
    {
        return With([&](auto& state) { state.OnStart.Add(std::move(listener)...); });
    }
    template <class... Listener>
    const Self& OnUpdate(Listener... listener) const
    {
        return With([&](auto& state) { state.OnUpdate.Add(std::move(listener)...); });
    }
    template <class... Listener>
    const Self& OnComplete(Listener... listener) const
    {
        return With([&](auto& state) { state.OnComplete.Add(std::move(listener)...); });
    }
    // At every end: completed, killed, or the target is gone.
    template <class... Listener>
    const Self& OnKill(Listener... listener) const
    {
        return With([&](auto& state) { state.OnKill.Add(std::move(listener)...); });
    }

    // Pauses at once, even in the middle of a frame. Play continues from there, or starts the tween. Within a sequence,
    // both apply to the whole sequence.
    const Self& Pause() const
    {
        return With([](auto& state) { state.SetPaused(true); });
    }
    const Self& Play() const
    {
        return With([](auto& state) { state.SetPaused(false); });
    }
    // The value stays where it is, and only OnKill is called.
    void Kill() const
    {
        With([](auto& state) { state.Kill(); });
    }
    // Jumps to the end and makes all remaining calls before it returns.
    void Complete() const
    {
        With([](auto& state) { state.Complete(); });
    }

    // Blocks touches from now on until the tween ends in any way. The lock gets the name of the locker's class.
    template <class Locker>
    const Self& HoldInput(InputController& input, const Locker&) const
    {
        return With([&](auto& state)
                    { state.HoldUntilEnd(std::make_shared<InputController::Hold>(input, TypeName<Locker>())); });
    }

    bool IsPlaying() const { return _state && _state->IsPlaying(); }
    bool IsEnded() const { return !_state || _state->IsEnded(); }

    // co_await sequence.Wait(token): ends with the tween, also when that is killed.
    Task<> Wait() const { return _state ? _state->Wait() : Task<>::From(); }
    Task<> Wait(const CancelToken& token) const { return Wait().With(token); }

    const std::shared_ptr<TweenState>& State() const { return _state; }
    friend bool operator==(const TweenHandle& a, const TweenHandle& b) { return a._state == b._state; }

protected:
    TweenHandle() = default;
    explicit TweenHandle(std::shared_ptr<TweenState> state) : _state(std::move(state)) {}

private:
    template <class Action>
    const Self& With(Action action) const
    {
        if (_state)
            action(*_state);
        return static_cast<const Self&>(*this);
    }

    std::shared_ptr<TweenState> _state;
};
