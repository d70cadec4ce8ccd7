#pragma once

#include <string>
#include <string_view>

namespace Cloud
{
std::string ToHex(std::string_view bytes);

// A short name of a text, from which nobody finds the text again.
std::string Fingerprint(std::string_view text);
// Takes as long whichever letter differs.
bool IsSameSecret(std::string_view a, std::string_view b);

// Each takes 64 MB and a fifth of a second, unless it is cheap.
std::string HashPhrase(std::string_view phrase, bool isCheap);
bool MatchesPhrase(const std::string& hash, std::string_view phrase);
}
