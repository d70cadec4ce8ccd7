#include "base/log/RecentLog.h"

#include <deque>
#include <mutex>

namespace
{
std::mutex recentMutex;
std::deque<std::string> recentLines;
uint64_t recentCount = 0;
}

void RecentLog::Add(std::string line)
{
    const std::lock_guard lock(recentMutex);
    if (recentLines.size() == MaxLines)
        recentLines.pop_front();
    recentLines.push_back(std::move(line));
    ++recentCount;
}

std::vector<std::string> RecentLog::Lines()
{
    const std::lock_guard lock(recentMutex);
    return {recentLines.begin(), recentLines.end()};
}

uint64_t RecentLog::Count()
{
    const std::lock_guard lock(recentMutex);
    return recentCount;
}
