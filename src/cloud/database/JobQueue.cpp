#include "cloud/database/JobQueue.h"

namespace Cloud
{
void JobQueue::Add(DatabaseJob job)
{
    auto& line = _lines[job.Caller];
    if (line.empty())
        _turns.push_back(job.Caller);
    line.push_back(std::move(job));
    ++_count;
}

DatabaseJob JobQueue::Take()
{
    std::string caller = std::move(_turns.front());
    _turns.pop_front();
    const auto line = _lines.find(caller);
    DatabaseJob job = std::move(line->second.front());
    line->second.pop_front();
    --_count;
    if (line->second.empty())
        _lines.erase(line);
    else
        _turns.push_back(std::move(caller));
    return job;
}
}
