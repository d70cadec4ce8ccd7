#pragma once

#include <array>
#include <string_view>

// The languages of the game, as used in keys of saved data and in file names.
constexpr std::array<std::string_view, 8> LocaleNames = {"en", "ru", "de", "fr", "es", "pt", "it", "uk"};
