#pragma once

#include <deque>
#include <limits>
#include <string>
#include <unordered_map>

namespace Cloud
{
// Waiting jobs, with a separate line for each caller. The lines take turns, and only a limited number of jobs from each
// can run at the same time. So however much one caller requests, everybody else waits for only one of its jobs.
template <class Job>
class JobQueue
{
public:
    // Jobs without a caller have no limit.
    explicit JobQueue(size_t mostUnderWay = std::numeric_limits<size_t>::max()) : _mostUnderWay(mostUnderWay) {}

    void Add(Job job)
    {
        const std::string caller = job.Caller;
        _lines[caller].Waiting.push_back(std::move(job));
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
        Line& line = _lines.at(caller);
        line.HasTurn = false;
        Job job = std::move(line.Waiting.front());
        line.Waiting.pop_front();
        ++line.UnderWay;
        --_count;
        GiveTurn(caller);
        return job;
    }

    // Call this when a job that was taken is done.
    void End(const std::string& caller)
    {
        if (--_lines.at(caller).UnderWay == 0 && _lines.at(caller).Waiting.empty())
            _lines.erase(caller);
        else
            GiveTurn(caller);
    }

    size_t Count() const { return _count; }

private:
    struct Line
    {
        std::deque<Job> Waiting;
        size_t UnderWay = 0;
        bool HasTurn = false;
    };

    void GiveTurn(const std::string& caller)
    {
        Line& line = _lines.at(caller);
        if (line.HasTurn || line.Waiting.empty() || (line.UnderWay >= _mostUnderWay && !caller.empty()))
            return;
        line.HasTurn = true;
        _turns.push_back(caller);
    }

    size_t _mostUnderWay;
    std::unordered_map<std::string, Line> _lines;
    std::deque<std::string> _turns;
    size_t _count = 0;
};
}
