#pragma once

#include "engine/tweens/TweenState.h"

#include <vector>

// Tweens and callbacks on a common timeline. The sequence plays its parts forwards and, in every second yoyo round,
// backwards.
class SequenceState : public TweenState
{
public:
    SequenceState();
    ~SequenceState() override;

    // When the next step starts: after everything else, or together with the previous step.
    double EndTime() const { return _duration; }
    double JoinTime() const { return _joinTime; }

    void Insert(double time, const std::shared_ptr<TweenState>& child);
    void Insert(double time, Callback<> function);
    void AppendInterval(double seconds);

    void Drop() override;

protected:
    void Show(double time) override;
    bool IsOrphaned() const override;
    void EndParts() override;
    void Reset() override;
    void Enter(bool isBackward, bool isTurn) override;

private:
    struct Part
    {
        std::shared_ptr<TweenState> Child;
        std::shared_ptr<Callback<>> Function;
        double Start = 0;
        double Length = 0;
        bool IsActive = false;
    };

    // The moment at which a part begins or ends.
    struct Mark
    {
        double Time;
        size_t Part;
        bool IsEnd;
    };

    void PrepareInsert(double& time);
    void AddMark(const Mark& mark);

    bool IsReturning() const;
    void EnterRound(int round, bool isAhead);
    // Plays the timeline up to this time, in either direction. Returns false if the sequence was stopped on the way.
    bool Move(double to);
    bool PassMark(const Mark& mark, bool isForward, bool calls);
    bool SeekParts(double time, bool isForward);

    std::vector<Part> _parts;
    std::vector<Mark> _marks;
    size_t _passed = 0;   // marks that were already played
    double _position = 0; // on the timeline
    double _joinTime = 0;
    double _turnTime = -1; // where a yoyo has just turned: callbacks at this time were already called
    int _round = 0;
    bool _hasPlayed = false; // an endless sequence of zero length plays once per frame
    bool _isMirrored = false;
};
