#include "engine/tweens/TweenState.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>
#include <utility>

TweenState::TweenState(double seconds) : _duration(seconds > 0 ? seconds : 0) {}

// The length of a part must not change, because its sequence relies on it.
void TweenState::RequireNoSequence() const
{
    if (_parent)
        throw std::logic_error("the tween is a part of a sequence and keeps its length");
}

void TweenState::SetDelay(double seconds)
{
    RequireNoSequence();
    Options.Delay = std::max(0.0, seconds);
}

void TweenState::SetLoops(int rounds, Loop kind)
{
    RequireNoSequence();
    Options.Rounds = rounds;
    Options.Kind = kind;
}

bool TweenState::IsPlaying() const
{
    return !IsHalted();
}

void TweenState::SetPaused(bool isPaused)
{
    TweenState* whole = this;
    while (whole->_parent)
        whole = whole->_parent;
    whole->_isPaused = isPaused;
}

void TweenState::Complete()
{
    if (_isEnded || _parent)
        return;
    _isCompleting = true;
    if (Options.Rounds < 0)
        Options.Rounds = RoundAt(std::max(0.0, _time - Options.Delay)).Index + 1;
    // A callback may add further steps.
    do
        Seek(Length());
    while (!_isEnded && _time < Length() - Tolerance);
    if (!_isEnded)
        End();
}

void TweenState::Kill()
{
    if (_isEnded)
        return;
    _isEnded = true;
    EndParts();
    OnKill();
    Release();
}

void TweenState::HoldUntilEnd(std::shared_ptr<void> held)
{
    if (!_isEnded)
        _held = std::move(held);
}

Task<> TweenState::Wait()
{
    if (_isEnded)
        return Task<>::From();
    if (!_waiting)
        _waiting.emplace();
    return _waiting->GetTask();
}

void TweenState::Advance(double seconds)
{
    // Even a paused tween ends when its target is gone.
    if (!_isEnded && IsTargetGone())
        Kill();
    if (IsHalted())
        return;
    const double time = _time + seconds * Options.Speed;
    Seek(time < Length() - Tolerance ? time : Length());
    if (!IsHalted() && _time >= Length() - Tolerance)
        End();
}

void TweenState::Drop()
{
    _isEnded = true;
    _parent = nullptr;
    OnStart.Clear();
    OnUpdate.Clear();
    OnComplete.Clear();
    OnKill.Clear();
    _held.reset();
    if (const auto waiting = std::exchange(_waiting, std::nullopt))
        waiting->SetCancelled();
}

void TweenState::Reset()
{
    _time = 0;
    _hasCapturedStart = false;
}

double TweenState::Length() const
{
    if (Options.Rounds < 0)
        return std::numeric_limits<double>::infinity();
    return Options.Delay + std::max(1, Options.Rounds) * _duration;
}

TweenState::Round TweenState::RoundAt(double time) const
{
    const int last = Options.Rounds < 0 ? std::numeric_limits<int>::max() : std::max(1, Options.Rounds) - 1;
    if (_duration < Tolerance)
        return {Options.Rounds < 0 ? 0 : last, _duration};
    const int index = int(std::min(std::floor(time / _duration), double(last)));
    return {index, std::min(time - index * _duration, _duration)};
}

float TweenState::ProgressAt(double time) const
{
    const Round round = RoundAt(time);
    const float part = _duration > 0 ? float(round.Time / _duration) : 1;
    return Options.Kind == Loop::Yoyo && round.Index % 2 == 1 ? 1 - part : part;
}

bool TweenState::IsHalted() const
{
    for (const TweenState* state = this; state; state = state->_parent)
        if (state->_isEnded || (state->_isPaused && !state->_isCompleting))
            return true;
    return false;
}

void TweenState::Seek(double time)
{
    const bool isWaiting = !_hasCapturedStart && time < Options.Delay - Tolerance;
    if (!isWaiting && !_isEnded && IsTargetGone())
        Kill();
    _time = time;
    if (isWaiting || _isEnded)
        return;
    if (!_hasStarted)
    {
        _hasStarted = true;
        _time = Options.Delay;
        OnStart();
        if (!_isEnded && IsTargetGone())
            Kill();
        if (IsHalted())
            return;
        _time = time;
    }
    if (!_hasCapturedStart)
    {
        _hasCapturedStart = true;
        Guarded("tween", [&] { CaptureStart(); });
    }
    Show(std::max(0.0, time - Options.Delay));
    if (!IsHalted())
        OnUpdate();
}

void TweenState::FinishPart()
{
    _held.reset();
    OnComplete();
    if (const auto waiting = std::exchange(_waiting, std::nullopt))
        waiting->SetResult();
}

void TweenState::End()
{
    _isEnded = true;
    _held.reset();
    OnComplete();
    EndParts();
    OnKill();
    Release();
}

void TweenState::Release()
{
    _held.reset();
    if (const auto waiting = std::exchange(_waiting, std::nullopt))
        waiting->SetResult();
}
