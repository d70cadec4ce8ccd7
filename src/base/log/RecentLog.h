#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The newest lines of the log and of the exceptions, for the console on the screen. Open to every thread.
namespace RecentLog
{
constexpr size_t MostLines = 500;

void Add(std::string line);
// The oldest first.
std::vector<std::string> Lines();
// How many have ever come.
uint64_t Count();
}
