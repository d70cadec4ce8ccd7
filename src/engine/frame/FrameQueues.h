#pragma once

#include "engine/frame/Clocks.h"
#include "engine/frame/MainThreadQueue.h"
#include "engine/frame/RunningOne.h"
#include "engine/frame/WaitList.h"
#include "engine/frame/Workers.h"

// Everything that waits for a moment of the frame. The frame loop owns one and calls its three phases.
//
//     clocks.BeginFrame(seconds);
//     queues.RunEarlyUpdate();     // before the pointer events
//     queues.RunPostedWork();      // before the updates
//     queues.RunEndOfFrame();      // after drawing
class FrameQueues : public Object
{
public:
    FrameQueues(Clocks& clocks, int threads) : _clocks(clocks), _workers(threads) {}
    // Cancels all remaining waits. The objects of the game are already gone by then.
    ~FrameQueues() override;

    using Use = RunningOne<FrameQueues>;
    // The queues of the running game, which waits and worker jobs use.
    static FrameQueues& Running() { return Use::Running(); }

    void RunEarlyUpdate();
    void RunPostedWork();
    void RunEndOfFrame();

    MainThreadQueue& MainThread() { return _mainThread; }
    Workers& GetWorkers() { return _workers; }

    Task<> NextUpdate(const CancelToken& token);
    Task<> NextFrame(const CancelToken& token);
    Task<> EndOfFrame(const CancelToken& token);
    Task<> Until(std::function<bool()> condition, const CancelToken& token);
    Task<> EarlyUntil(std::function<bool()> condition, const CancelToken& token);
    Task<> Seconds(double seconds, const CancelToken& token);
    Task<> RealSeconds(double seconds, const CancelToken& token);

    // How many waits are left; none may outlive its scene.
    int CountWaits() const;

private:
    Clocks& _clocks;
    MainThreadQueue _mainThread;
    ConditionWaits _early;
    ConditionWaits _updates;
    ConditionWaits _endOfFrame;
    TimedWaits _gameTime;
    TimedWaits _realTime;
    Workers _workers;
    Use _running{*this};
};
