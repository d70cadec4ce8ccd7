#pragma once

#include "cloud/database/Transaction.h"

#include <deque>
#include <exception>
#include <unordered_map>

namespace Cloud
{
struct DatabaseJob
{
    // What throws has changed nothing.
    std::function<void(Transaction&)> Work;
    // After the commit, or with the reason why there was none.
    std::function<void(std::exception_ptr failure)> Done;
    // The address that has asked; empty for this machine and for the cloud's own work.
    std::string Caller;
    // Many of these change the same documents at the same time. They run one after the other and share their commits,
    // in place of being in conflict.
    bool IsContested = false;
};

// Jobs that wait, in a line for each caller. The lines take turns: however much one caller asks for, everybody else
// waits for just one job of his.
class JobQueue
{
public:
    void Add(DatabaseJob job);
    // The queue must not be empty.
    DatabaseJob Take();
    size_t Count() const { return _count; }

private:
    std::unordered_map<std::string, std::deque<DatabaseJob>> _lines;
    std::deque<std::string> _turns;
    size_t _count = 0;
};
}
