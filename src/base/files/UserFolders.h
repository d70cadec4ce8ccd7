#pragma once

#include <filesystem>
#include <string>

// Empty when it is not set.
std::string EnvironmentValue(const char* name);

// Where game and server keep their data unless they are told another place.
std::filesystem::path UserDataFolder();
