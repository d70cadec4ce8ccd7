#pragma once

#include "engine/frame/FrameQueues.h"
#include "engine/frame/WorkerJob.h"

// What a task can wait for. No wait ends inside the call that begins it, and a cancelled token ends it at once.
//
//     co_await Wait::Seconds(0.5, token);
//     const auto words = co_await RunOnWorker([path] { return LoadWords(path); });
namespace Wait
{
// Ends before the next updates, which may still come in this frame.
Task<> NextUpdate(const CancelToken& token = {});
// Ends in the next frame, before its updates.
Task<> NextFrame(const CancelToken& token = {});
// Ends after this frame is drawn.
Task<> EndOfFrame(const CancelToken& token = {});
// Ends when the condition holds. It is checked once per frame, before the updates.
Task<> Until(std::function<bool()> condition, const CancelToken& token = {});
// Like Until, but checked before everything else in the frame, so that a time limit wins over an answer in the same
// frame.
Task<> EarlyUntil(std::function<bool()> condition, const CancelToken& token = {});
// In game time, which stops while the game is paused.
Task<> Seconds(double seconds, const CancelToken& token = {});
// In real time, which never stops.
Task<> RealSeconds(double seconds, const CancelToken& token = {});
}

// Cancels after some game time, unless somebody did so before.
Task<> CancelAfter(CancelSource source, double seconds);

// Runs the function on another thread. The result arrives on the main thread, never within this call. The function must
// own its data and not touch the game. Without worker threads it runs in the next frame.
template <class Function>
Task<std::invoke_result_t<Function>> RunOnWorker(Function function)
{
    using T = std::invoke_result_t<Function>;
    Workers& workers = FrameQueues::Running().GetWorkers();
    if (!workers.HasThreads())
    {
        co_await Wait::NextFrame();
        co_return function();
    }
    const auto job = std::make_shared<WorkerJob<T>>();
    workers.Run([job, function = std::move(function)]() mutable { job->Do(function); });
    co_await Wait::Until([job] { return job->IsDone(); });
    co_return job->TakeResult();
}
