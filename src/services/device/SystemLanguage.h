#pragma once

#include <string>
#include <string_view>

// "pt-BR" is "Portuguese". Leaderboards call that the player's region; a language without a name is "Unknown".
std::string SystemLanguageName(std::string_view tag);
