#pragma once

#include <deque>
#include <string>
#include <unordered_map>

namespace Cloud
{
// Jobs that wait, in a line for each "Caller". The lines take turns: however much one caller asks for, everybody else
// waits for just one job of his.
template <class Job>
class JobQueue
{
public:
    void Add(Job job)
    {
        auto& line = _lines[job.Caller];
        if (line.empty())
            _turns.push_back(job.Caller);
        line.push_back(std::move(job));
        ++_count;
    }

    // The queue must not be empty.
    Job Take()
    {
        std::string caller = std::move(_turns.front());
        _turns.pop_front();
        const auto line = _lines.find(caller);
        Job job = std::move(line->second.front());
        line->second.pop_front();
        --_count;
        if (line->second.empty())
            _lines.erase(line);
        else
            _turns.push_back(std::move(caller));
        return job;
    }

    size_t Count() const { return _count; }

private:
    std::unordered_map<std::string, std::deque<Job>> _lines;
    std::deque<std::string> _turns;
    size_t _count = 0;
};
}
