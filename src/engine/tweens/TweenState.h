#pragma once

#include "base/events/Event.h"
#include "base/tasks/CompletionSource.h"
#include "engine/tweens/Ease.h"
#include "engine/tweens/TweenTag.h"

#include <memory>
#include <optional>

enum class Loop
{
    Restart,     // from the start again
    Yoyo,        // there and back
    Incremental, // on from where the last round has ended
};

// How a tween plays, as set through its handle.
struct TweenOptions
{
    Ease Curve = Ease::OutQuad;
    double Delay = 0;
    double Speed = 1;
    int Rounds = 1; // below 0: for ever
    Loop Kind = Loop::Restart;
    bool IsUnscaled = false;
    bool IsIdle = false;
    TweenTag Tag;
};

// What a Tween stands for: a movement with its time, its rounds and those who hear about it.
// It is driven by the frame or by the sequence that it is part of.
class TweenState
{
public:
    explicit TweenState(double seconds);
    TweenState(const TweenState&) = delete;
    virtual ~TweenState() = default;

    TweenOptions Options;
    Event<> OnStart;
    Event<> OnUpdate;
    Event<> OnComplete;
    Event<> OnKill;

    void SetDelay(double seconds);
    void SetLoops(int rounds, Loop kind);

    bool IsEnded() const { return _isEnded; }
    bool IsPart() const { return _parent != nullptr; }
    bool IsPlaying() const;
    // Stops or goes on, together with the whole that drives this part.
    void SetPaused(bool isPaused);

    // Jumps to the end; everything that is left to be called is called now. An endless one ends with this round.
    void Complete();
    // The value stays where it is.
    void Kill();
    // Ends when the tween does, however it does.
    Task<> Wait();

    // Whatever shall be given back at the end of the tween.
    void HoldUntilEnd(std::shared_ptr<void> held);

    // The frame moves on.
    void Advance(double seconds);
    // Whatever is still to come is called off; nothing is called.
    virtual void Drop();

    // By what the target was named, and the node behind it.
    virtual const Object* Target() const { return nullptr; }
    virtual const Object* MovedNode() const { return nullptr; }

protected:
    friend class SequenceState;
    // Times that lie closer together than a tenth of a millisecond are the same.
    static constexpr double Tolerance = 1e-4;

    // A round and the time within it.
    struct Round
    {
        int Index;
        double Time;
    };

    // The first moment of the movement, after its delay: here it learns from where it starts.
    virtual void Begin() {}
    // Shows the state after that time since Begin.
    virtual void Show(double time) = 0;
    virtual bool IsTargetGone() const { return false; }
    // Nothing that it would move or call is left.
    virtual bool IsPointless() const { return _isEnded || IsTargetGone(); }
    virtual void EndParts() {}
    // Forgets where it started.
    virtual void Reset();
    // A sequence reaches this part, perhaps on its way back, perhaps where it has just turned.
    virtual void Enter(bool /*isBackward*/, bool /*isTurn*/) {}

    double Length() const;
    double Duration() const { return _duration; }
    Round RoundAt(double time) const;
    // Which part of the way is done, 0 to 1; in every second yoyo round it falls.
    float PartAt(double time) const;
    // Ended or paused, or the whole is: whoever is at work here stops at once.
    bool IsHalted() const;

    void Seek(double time);
    // A sequence has reached the end of this part.
    void FinishPart();
    void End();

    double _duration;
    double _time = 0;

private:
    void RequireFree() const;
    void Release();

    TweenState* _parent = nullptr;
    bool _hasStarted = false;
    bool _hasBegun = false;
    bool _isPaused = false;
    bool _isCompleting = false;
    bool _isEnded = false;
    std::shared_ptr<void> _held;
    std::optional<CompletionSource<>> _waiting;
};
