#pragma once

#include <string>
#include <string_view>

// Returns "Portuguese" for "pt-BR", and "Unknown" for a language without a name. Leaderboards call this the player's
// region.
std::string SystemLanguageName(std::string_view tag);
