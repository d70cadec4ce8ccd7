#pragma once

#include <deque>
#include <limits>
#include <string>
#include <unordered_map>

namespace Cloud
{
// Jobs that wait, in a line for each "Caller". The lines take turns, and only so many jobs of a line are under way:
// however much one caller asks for, everybody else waits for just one job of his.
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

    // Whether one of those that wait may begin.
    bool HasNext() const { return !_turns.empty(); }

    // Only when there is a next one.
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

    // Of each job that was taken.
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
