#include "engine/frame/Wait.h"

Task<> Wait::NextUpdate(const CancelToken& token)
{
    return FrameQueues::Running().NextUpdate(token);
}

Task<> Wait::NextFrame(const CancelToken& token)
{
    return FrameQueues::Running().NextFrame(token);
}

Task<> Wait::EndOfFrame(const CancelToken& token)
{
    return FrameQueues::Running().EndOfFrame(token);
}

Task<> Wait::Until(std::function<bool()> condition, const CancelToken& token)
{
    return FrameQueues::Running().Until(std::move(condition), token);
}

Task<> Wait::EarlyUntil(std::function<bool()> condition, const CancelToken& token)
{
    return FrameQueues::Running().EarlyUntil(std::move(condition), token);
}

Task<> Wait::Seconds(double seconds, const CancelToken& token)
{
    return FrameQueues::Running().Seconds(seconds, token);
}

Task<> Wait::RealSeconds(double seconds, const CancelToken& token)
{
    return FrameQueues::Running().RealSeconds(seconds, token);
}

Task<> CancelAfter(CancelSource source, double seconds)
{
    co_await Wait::Seconds(seconds, source.Token());
    source.Cancel();
}
