#pragma once

#include <cstddef>
#include <string>

// Chance that nobody can foresee or repeat. Ids and secrets come from here and never from the game's Random: its draws
// are the same for the same seed, and their order belongs to the rules.

std::string SecureRandomBytes(size_t count);

// As in "3f2504e0-4f89-41d3-9a0c-0305e82c3301".
std::string NewGuid();
// The same without the hyphens.
std::string NewPlainGuid();

namespace UniquePlayerGuid
{
// Short enough to be read aloud: "K3ZP-08QA-M7XC".
std::string NewGuid();
}
