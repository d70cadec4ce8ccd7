#pragma once

#include <deque>
#include <limits>
#include <string>
#include <unordered_map>

namespace Cloud
{
// Waiting jobs, with a separate queue for each caller. The queues take turns, and only a limited number of jobs from
// each can run at the same time. So however much one caller requests, everybody else waits for only one of its jobs.
template <class Job>
class JobQueue
{
public:
    // Jobs without a caller have no limit.
    explicit JobQueue(size_t maxRunning = std::numeric_limits<size_t>::max()) : _maxRunning(maxRunning) {}

    void Add(Job job)
    {
        const std::string caller = job.Caller;
        _queues[caller].Waiting.push_back(std::move(job));
        ++_count;
        GiveTurn(caller);
    }

    // Whether a waiting job may start now.
    bool HasNext() const { return !_turns.empty(); }

    // Call this only when HasNext is true.
    Job Take()
    {
        const std::string caller = std::move(_turns.front());
        _turns.pop_front();
        CallerQueue& queue = _queues.at(caller);
        queue.HasTurn = false;
        Job job = std::move(queue.Waiting.front());
        queue.Waiting.pop_front();
        ++queue.Running;
        --_count;
        GiveTurn(caller);
        return job;
    }

    // Call this when a job that was taken is done.
    void MarkDone(const std::string& caller)
    {
        if (--_queues.at(caller).Running == 0 && _queues.at(caller).Waiting.empty())
            _queues.erase(caller);
        else
            GiveTurn(caller);
    }

    size_t Count() const { return _count; }

private:
    struct CallerQueue
    {
        std::deque<Job> Waiting;
        size_t Running = 0;
        bool HasTurn = false;
    };

    void GiveTurn(const std::string& caller)
    {
        CallerQueue& queue = _queues.at(caller);
        if (queue.HasTurn || queue.Waiting.empty() || (queue.Running >= _maxRunning && !caller.empty()))
            return;
        queue.HasTurn = true;
        _turns.push_back(caller);
    }

    size_t _maxRunning;
    std::unordered_map<std::string, CallerQueue> _queues;
    std::deque<std::string> _turns;
    size_t _count = 0;
};
}
