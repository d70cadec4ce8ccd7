#pragma once

#include <cstdint>

// How many times the process has allocated memory. Only programs that call this function count allocations.
uint64_t CountAllocations();
