#pragma once

#include "engine/frame/FrameQueues.h"
#include "engine/frame/WorkerJob.h"

// What a task can wait for. No wait ends inside the call that begins it, and a cancelled token ends it at once.
//
//     co_await Wait::Seconds(0.5, token);
//     const auto words = co_await RunOnWorker([path] { return LoadWords(path); });
namespace Wait
{
// Until the next updates: those of this frame when they are still ahead.
Task<> NextUpdate(const CancelToken& token = {});
// One frame later, before its updates.
Task<> NextFrame(const CancelToken& token = {});
// Until this frame is drawn.
Task<> EndOfFrame(const CancelToken& token = {});
// Until the condition holds; it is asked once a frame, before the updates.
Task<> Until(std::function<bool()> condition, const CancelToken& token = {});
// As Until, but asked before everything else in the frame: a time limit wins over an answer of the same frame.
Task<> EarlyUntil(std::function<bool()> condition, const CancelToken& token = {});
// Game time: it stands while the game is paused.
Task<> Seconds(double seconds, const CancelToken& token = {});
// Real time: it never stands.
Task<> RealSeconds(double seconds, const CancelToken& token = {});
}

// Cancels after some game time, unless somebody did so before.
Task<> CancelAfter(CancelSource source, double seconds);

// Does the work on another thread; the answer comes on the main thread, never inside the call. The function holds
// values of its own and touches nothing of the game. Without threads it runs in the next frame.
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
