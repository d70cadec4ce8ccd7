#include "engine/frame/FrameQueues.h"

FrameQueues::~FrameQueues()
{
    // A cancelled task may start to wait again, and some do so endlessly.
    for (int round = 0; round < 100 && CountWaits() > 0; ++round)
    {
        _early.CancelAll();
        _updates.CancelAll();
        _endOfFrame.CancelAll();
        _gameTime.CancelAll();
        _realTime.CancelAll();
    }
}

void FrameQueues::RunEarlyUpdate()
{
    _early.Run();
}

void FrameQueues::RunPostedWork()
{
    _mainThread.Run();
    _updates.Run();
    _gameTime.Run(_clocks.Time());
    _realTime.Run(_clocks.RealTime());
}

void FrameQueues::RunEndOfFrame()
{
    _endOfFrame.Run();
}

Task<> FrameQueues::NextUpdate(const CancelToken& token)
{
    return _updates.Add(nullptr, token);
}

Task<> FrameQueues::NextFrame(const CancelToken& token)
{
    const Clocks& clocks = _clocks;
    return _updates.Add([&clocks, frame = clocks.FrameNumber()] { return clocks.FrameNumber() != frame; }, token);
}

Task<> FrameQueues::EndOfFrame(const CancelToken& token)
{
    return _endOfFrame.Add(nullptr, token);
}

Task<> FrameQueues::Until(std::function<bool()> condition, const CancelToken& token)
{
    return _updates.Add(std::move(condition), token);
}

Task<> FrameQueues::EarlyUntil(std::function<bool()> condition, const CancelToken& token)
{
    return _early.Add(std::move(condition), token);
}

Task<> FrameQueues::Seconds(double seconds, const CancelToken& token)
{
    return _gameTime.Add(_clocks.Time() + seconds, token);
}

Task<> FrameQueues::RealSeconds(double seconds, const CancelToken& token)
{
    return _realTime.Add(_clocks.RealTime() + seconds, token);
}

int FrameQueues::CountWaits() const
{
    return _early.Count() + _updates.Count() + _endOfFrame.Count() + _gameTime.Count() + _realTime.Count();
}
