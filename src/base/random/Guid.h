#pragma once

#include <cstddef>
#include <string>

// Random values that nobody can predict or repeat. Use these for ids and secrets, never the game's Random: its numbers
// repeat with the same seed, and the rules depend on their order.

std::string SecureRandomBytes(size_t count);

// As in "3f2504e0-4f89-41d3-9a0c-0305e82c3301".
std::string NewGuid();
// Like NewGuid, but without the hyphens.
std::string NewPlainGuid();

namespace UniquePlayerGuid
{
// Short enough to be read aloud: "K3ZP-08QA-M7XC".
std::string NewGuid();
}
