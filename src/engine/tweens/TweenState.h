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
    bool HasLowFrameRate = false;
    TweenTag Tag;
};

// The state behind a Tween: a movement with its timing, its rounds and its listeners. It is driven by the frame loop,
// or by the sequence that it is part of.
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
    // Pauses or resumes. For a part of a sequence, this applies to the whole sequence.
    void SetPaused(bool isPaused);

    // Jumps to the end and makes all remaining calls now. An endless tween ends with its current round.
    void Complete();
    // Ends at once and leaves the value as it is.
    void Kill();
    // The task ends together with the tween, whatever the reason.
    Task<> Wait();

    // Keeps something, such as a lock, until the tween ends.
    void HoldUntilEnd(std::shared_ptr<void> held);

    // Called in each frame with the time that has passed.
    void Advance(double seconds);
    // Ends without calling any listener, and cancels the tasks that are waiting.
    virtual void Drop();

    // The object that was given as the target, and the node that it belongs to.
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

    // Called when the movement starts, after its delay, to read the value from which it starts.
    virtual void CaptureStart() {}
    // Shows the state at this time, counted from the start of the movement.
    virtual void Show(double time) = 0;
    virtual bool IsTargetGone() const { return false; }
    // Whether everything that the tween would move or call is gone.
    virtual bool IsOrphaned() const { return _isEnded || IsTargetGone(); }
    virtual void EndParts() {}
    // Prepares the tween to start over, from the value that its target has then.
    virtual void Reset();
    // Called when a sequence reaches this part, possibly on its way back, or exactly where it has just turned.
    virtual void Enter(bool /*isBackward*/, bool /*isTurn*/) {}

    double Length() const;
    double Duration() const { return _duration; }
    Round RoundAt(double time) const;
    // The progress of the movement, 0 to 1. In every second yoyo round it goes backwards.
    float ProgressAt(double time) const;
    // Whether the tween or the sequence around it has ended or is paused. Code that is playing it must then stop at
    // once.
    bool IsHalted() const;

    void Seek(double time);
    // A sequence has reached the end of this part.
    void FinishPart();
    void End();

    double _duration;
    double _time = 0;

private:
    void RequireNoSequence() const;
    void Release();

    TweenState* _parent = nullptr;
    bool _hasStarted = false;
    bool _hasCapturedStart = false;
    bool _isPaused = false;
    bool _isCompleting = false;
    bool _isEnded = false;
    std::shared_ptr<void> _held;
    std::optional<CompletionSource<>> _waiting;
};
