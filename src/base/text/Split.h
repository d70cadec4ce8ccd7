#pragma once

#include <string>
#include <string_view>
#include <vector>

// Without the spaces, tabs and line breaks at both ends.
std::string_view Trim(std::string_view text);

// The parts between the separators, empty ones included; an empty text has one empty part.
std::vector<std::string> Split(std::string_view text, std::string_view separator);

std::string Join(const std::vector<std::string>& parts, std::string_view separator);

// Replaces every occurrence.
std::string Replace(std::string_view text, std::string_view from, std::string_view to);
