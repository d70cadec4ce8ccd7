#pragma once

#include "engine/tweens/TweenState.h"

#include <vector>

// Tweens and callbacks on a common line of time. It drives its parts, forwards and, in yoyo rounds, backwards.
class SequenceState : public TweenState
{
public:
    SequenceState();
    ~SequenceState() override;

    // Where the next step begins: behind everything, or together with the step before.
    double EndTime() const { return _duration; }
    double JoinTime() const { return _joinTime; }

    void Insert(double time, const std::shared_ptr<TweenState>& child);
    void Insert(double time, Callback<> function);
    void AppendInterval(double seconds);

    void Drop() override;

protected:
    void Show(double time) override;
    bool IsPointless() const override;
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

    void RequireOpen(double& time);
    void AddMark(const Mark& mark);

    bool IsWayBack() const;
    void EnterRound(int round, bool isAhead);
    // Plays the line up to a time, in either direction. False when somebody has stopped it on the way.
    bool Move(double to);
    bool Cross(const Mark& mark, bool isForward, bool calls);
    bool SeekParts(double time, bool isForward);

    std::vector<Part> _parts;
    std::vector<Mark> _marks;
    size_t _passed = 0;   // marks that lie behind
    double _position = 0; // on the line
    double _joinTime = 0;
    double _turn = -1; // where a yoyo has just turned: what stands there has been called
    int _round = 0;
    bool _hasPlayed = false; // a line without length plays once a frame
    bool _isMirrored = false;
};
