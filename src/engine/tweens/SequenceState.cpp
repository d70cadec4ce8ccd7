#include "engine/tweens/SequenceState.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

SequenceState::SequenceState() : TweenState(0)
{
    Options.Curve = Ease::Linear;
}

SequenceState::~SequenceState()
{
    SequenceState::Drop();
}

void SequenceState::Insert(double time, const std::shared_ptr<TweenState>& child)
{
    PrepareInsert(time);
    _joinTime = time;
    if (!child || child->_isEnded)
        return;
    for (const TweenState* whole = this; whole; whole = whole->_parent)
        if (whole == child.get())
            throw std::logic_error("a sequence cannot be a part of itself");
    if (child->_parent)
        throw std::logic_error("the tween is a part of another sequence");

    child->_parent = this;
    child->_isPaused = false;
    child->Reset();
    if (child->Options.Rounds < 0)
        child->Options.Rounds = 1; // otherwise the following steps would never play
    time += std::exchange(child->Options.Delay, 0);
    const double length = child->Length();
    _parts.push_back({child, nullptr, time, length});
    AddMark({time, _parts.size() - 1, false});
    AddMark({time + length, _parts.size() - 1, true});
    _duration = std::max(_duration, time + length);
}

void SequenceState::Insert(double time, Callback<> function)
{
    PrepareInsert(time);
    _joinTime = time;
    _parts.push_back({nullptr, std::make_shared<Callback<>>(std::move(function)), time});
    AddMark({time, _parts.size() - 1, false});
    _duration = std::max(_duration, time);
}

void SequenceState::AppendInterval(double seconds)
{
    double time = _duration;
    PrepareInsert(time);
    _joinTime = time;
    _duration += std::max(0.0, seconds);
}

void SequenceState::PrepareInsert(double& time)
{
    if (IsEnded())
        throw std::logic_error("the sequence has ended, make a new one");
    if (IsPart())
        throw std::logic_error("the sequence is a part of another one and cannot grow any more");
    time = std::max(0.0, time);
}

// Marks with the same time keep the order in which they were added. A new mark always comes after those that have been
// played, so that none of these is called again.
void SequenceState::AddMark(const Mark& mark)
{
    const auto isBefore = [](double time, const Mark& other) { return time < other.Time - Tolerance; };
    _marks.insert(std::upper_bound(_marks.begin() + long(_passed), _marks.end(), mark.Time, isBefore), mark);
}

void SequenceState::Drop()
{
    for (Part& part : _parts)
        if (part.Child)
            part.Child->Drop();
    _parts.clear();
    _marks.clear();
    TweenState::Drop();
}

void SequenceState::EndParts()
{
    for (size_t i = 0; i < _parts.size(); ++i)
        if (const auto child = _parts[i].Child)
            child->Kill();
}

void SequenceState::Reset()
{
    TweenState::Reset();
    for (Part& part : _parts)
    {
        part.IsActive = false;
        if (part.Child)
            part.Child->Reset();
    }
    _passed = 0;
    _position = 0;
    _round = 0;
    _turnTime = -1;
    _hasPlayed = false;
}

void SequenceState::Enter(bool isBackward, bool isTurn)
{
    _isMirrored = isBackward;
    _turnTime = isTurn ? _position : -1;
}

bool SequenceState::IsReturning() const
{
    return (Options.Kind == Loop::Yoyo && _round % 2 == 1) != _isMirrored;
}

bool SequenceState::IsOrphaned() const
{
    return std::all_of(
        _parts.begin(), _parts.end(),
        [](const Part& part) { return part.Child ? part.Child->IsOrphaned() : !*part.Function; });
}

void SequenceState::Show(double time)
{
    Round target = RoundAt(time);
    if (_duration < Tolerance && Options.Rounds < 0)
        target.Index = _round + std::exchange(_hasPlayed, true);

    while (_round != target.Index)
    {
        const bool isAhead = _round < target.Index;
        const bool isYoyoBack = Options.Kind == Loop::Yoyo && _round % 2 == 1;
        if (!Move(isYoyoBack == isAhead ? 0 : _duration))
            break;
        EnterRound(_round + (isAhead ? 1 : -1), isAhead);
        if (IsHalted())
            return;
    }

    const bool isYoyoBack = Options.Kind == Loop::Yoyo && _round % 2 == 1;
    if (_round == target.Index)
    {
        double part = _duration > 0 ? target.Time / _duration : 1;
        part = isYoyoBack ? 1 - part : part;
        if (Options.Curve != Ease::Linear)
            part = std::clamp(ApplyEase(Options.Curve, float(part)), 0.f, 1.f);
        if (Move(part * _duration))
            return;
    }
    // A callback has stopped the sequence, which will continue from here.
    if (Options.Curve == Ease::Linear)
        _time = Options.Delay + _round * _duration + (isYoyoBack ? _duration - _position : _position);
}

void SequenceState::EnterRound(int round, bool isAhead)
{
    if (Options.Rounds < 0 && IsOrphaned())
        return Kill();
    _round = round;
    _turnTime = -1;
    if (Options.Kind == Loop::Yoyo)
        _turnTime = _position;
    else if (!isAhead)
        Move(_duration);
    else
    {
        if (Options.Kind == Loop::Restart)
            Move(0);
        for (Part& part : _parts)
        {
            part.IsActive = false;
            if (part.Child && Options.Kind == Loop::Incremental)
                part.Child->Reset();
        }
        _passed = 0;
        _position = 0;
    }
}

bool SequenceState::Move(double to)
{
    const bool isForward = to != _position ? to > _position : !IsReturning();
    const bool calls = isForward != IsReturning();
    while (isForward ? _passed < _marks.size() && _marks[_passed].Time <= to + Tolerance
                     : _passed > 0 && _marks[_passed - 1].Time >= to - Tolerance)
    {
        const Mark mark = _marks[isForward ? _passed : _passed - 1];
        if (mark.Time != _position && !SeekParts(mark.Time, isForward))
            return false;
        _position = mark.Time;
        if (!PassMark(mark, isForward, calls))
            return false;
    }
    if (!SeekParts(to, isForward))
        return false;
    _position = to;
    return true;
}

bool SequenceState::PassMark(const Mark& mark, bool isForward, bool calls)
{
    const auto pass = [&] { _passed += isForward ? 1 : size_t(-1); };
    const bool isTurn = std::abs(mark.Time - _turnTime) <= Tolerance;
    if (const auto function = _parts[mark.Part].Function)
    {
        pass();
        if (calls && !isTurn)
            Guarded("tween callback", [&] { (*function)(); });
        return !IsHalted();
    }

    TweenState& child = *_parts[mark.Part].Child;
    const double length = _parts[mark.Part].Length;
    if (mark.IsEnd != isForward)
    {
        pass();
        _parts[mark.Part].IsActive = true;
        if (calls)
            child.Enter(!isForward, isTurn);
        child.Seek(isForward ? 0 : length);
        return !IsHalted();
    }
    // A part that was stopped before its end is not over yet.
    child.Seek(isForward ? length : 0);
    if (IsHalted())
        return false;
    pass();
    _parts[mark.Part].IsActive = false;
    if (calls && isForward && !child.IsEnded())
        child.FinishPart();
    return !IsHalted();
}

bool SequenceState::SeekParts(double time, bool isForward)
{
    for (size_t i = 0; i < _parts.size(); ++i)
    {
        if (!_parts[i].IsActive)
            continue;
        TweenState& child = *_parts[i].Child;
        const double start = _parts[i].Start;
        const double wanted = std::clamp(time - start, 0.0, _parts[i].Length);
        child.Seek(isForward ? std::max(wanted, child._time) : std::min(wanted, child._time));
        if (!IsHalted())
            continue;
        _position = start + child._time;
        return false;
    }
    return true;
}
