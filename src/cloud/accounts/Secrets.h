#pragma once

#include <string>
#include <string_view>

namespace Cloud
{
std::string ToHex(std::string_view bytes);

// A short hash from which nobody can recover the text.
std::string Fingerprint(std::string_view text);
// Takes the same time however much of a guess is right, so that nobody can find a secret piece by piece.
bool IsSameSecret(std::string_view a, std::string_view b);

// Both functions take 64 MB and a fifth of a second, unless the hash was made with isCheap.
std::string HashPhrase(std::string_view phrase, bool isCheap);
bool MatchesPhrase(const std::string& hash, std::string_view phrase);
}
