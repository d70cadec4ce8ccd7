#pragma once

#include <deque>
#include <limits>
#include <string>
#include <unordered_map>

namespace Cloud
{
// Waiting jobs, with a separate queue for each address. The queues take turns, and only a limited number of jobs from
// each can run at the same time. So however much one address requests, everybody else waits for only one of its jobs.
template <class Job>
class JobQueue
{
public:
    // Jobs without an address have no limit.
    explicit JobQueue(size_t maxRunning = std::numeric_limits<size_t>::max()) : _maxRunning(maxRunning) {}

    void Add(Job job)
    {
        const std::string address = job.Address;
        _queues[address].Waiting.push_back(std::move(job));
        ++_count;
        GiveTurn(address);
    }

    // Whether a waiting job may start now.
    bool HasNext() const { return !_turns.empty(); }

    // Call this only when HasNext is true.
    Job Take()
    {
        const std::string address = std::move(_turns.front());
        _turns.pop_front();
        AddressQueue& queue = _queues.at(address);
        queue.HasTurn = false;
        Job job = std::move(queue.Waiting.front());
        queue.Waiting.pop_front();
        ++queue.Running;
        --_count;
        GiveTurn(address);
        return job;
    }

    // Call this when a job that was taken is done.
    void MarkDone(const std::string& address)
    {
        if (--_queues.at(address).Running == 0 && _queues.at(address).Waiting.empty())
            _queues.erase(address);
        else
            GiveTurn(address);
    }

    // Whether this many jobs wait and the address has its share of them. One address alone cannot keep out the others.
    bool IsFullFor(const std::string& address, size_t most) const
    {
        const auto own = _queues.find(address);
        const size_t waiting = own == _queues.end() ? 0 : own->second.Waiting.size();
        return _count >= most && (waiting + 1) * _queues.size() >= most;
    }

private:
    struct AddressQueue
    {
        std::deque<Job> Waiting;
        size_t Running = 0;
        bool HasTurn = false;
    };

    void GiveTurn(const std::string& address)
    {
        AddressQueue& queue = _queues.at(address);
        if (queue.HasTurn || queue.Waiting.empty() || (queue.Running >= _maxRunning && !address.empty()))
            return;
        queue.HasTurn = true;
        _turns.push_back(address);
    }

    size_t _maxRunning;
    std::unordered_map<std::string, AddressQueue> _queues;
    std::deque<std::string> _turns;
    size_t _count = 0;
};
}
