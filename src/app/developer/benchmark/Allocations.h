#pragma once

#include <cstdint>

// How often the process has asked for memory. Only programs that call this count it.
uint64_t CountAllocations();
