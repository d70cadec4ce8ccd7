#include "ads/kernel/Timeouts.h"

#include "ads/kernel/AdWorld.h"
#include "engine/frame/FocusAwareStopwatch.h"
#include "engine/frame/Wait.h"

namespace
{
// A token that is already cancelled ends the wait immediately; a later cancellation is noticed in the next frame.
Task<> PollEachFrame(std::function<bool()> condition, const CancelToken& token)
{
    const auto isOver = [condition = std::move(condition), token]
    {
        token.ThrowIfCancelled();
        return condition();
    };
    return Wait::EarlyUntil(isOver, token.IsCancelled() ? token : CancelToken());
}
}

Task<> TimeoutCommandVoid::Execute(CancelToken token)
{
    if (_timeout <= 0)
        return Task<>::From();
    const Clocks& clocks = _world.Time;
    return PollEachFrame([&clocks, end = clocks.RealTime() + _timeout] { return end < clocks.RealTime(); }, token);
}

Task<> PlayTimeTimeoutCommandVoid::Execute(CancelToken token)
{
    FocusAwareStopwatch stopwatch(_world.Time, _world.LifeCycle);
    stopwatch.Start();
    co_await PollEachFrame([&] { return stopwatch.ElapsedSeconds() >= _timeout; }, token);
}
