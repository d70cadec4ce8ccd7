#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The newest lines of the log and the newest exceptions, for the console on the screen. Usable from any thread.
namespace RecentLog
{
constexpr size_t MaxLines = 500;

void Add(std::string line);
// The oldest first.
std::vector<std::string> Lines();
// The number of all lines ever added, including those that are no longer kept.
uint64_t Count();
}
