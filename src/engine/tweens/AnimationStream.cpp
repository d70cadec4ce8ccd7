#include "engine/tweens/AnimationStream.h"

#include <algorithm>
#include <stdexcept>

void AnimationStream::Add(const Tween& tween)
{
    Follow(tween, _queue);
    tween.Pause();
    OnTweenEnd();
}

void AnimationStream::AddParallel(const Tween& tween)
{
    Follow(tween, _parallel);
    tween.Play();
}

void AnimationStream::Follow(const Tween& tween, std::vector<Tween>& list)
{
    if (tween.IsEnded())
        return;
    if (tween.State()->IsPart())
        throw std::logic_error("a tween of a sequence cannot be in a stream");
    list.push_back(tween);
    tween.OnKill(this, &AnimationStream::OnTweenEnd);
}

// Starts the next tween when nothing else is running. The current one is never started again, even if it has paused
// itself in its own callback.
void AnimationStream::OnTweenEnd()
{
    const auto isEnded = [](const Tween& tween) { return tween.IsEnded(); };
    std::erase_if(_queue, isEnded);
    std::erase_if(_parallel, isEnded);
    if (!_parallel.empty() || _queue.empty() || _queue.front() == _head)
        return;
    _head = _queue.front();
    _head.Play();
}

bool AnimationStream::IsActive() const
{
    const auto isRunning = [](const Tween& tween) { return !tween.IsEnded(); };
    return std::any_of(_queue.begin(), _queue.end(), isRunning) ||
           std::any_of(_parallel.begin(), _parallel.end(), isRunning);
}
