#pragma once

#include <filesystem>
#include <string>

// Empty when it is not set.
std::string EnvironmentValue(const char* name);

// Where the game and the server keep their data by default.
std::filesystem::path UserDataFolder();

// Where all programs of this user keep their settings.
std::filesystem::path UserConfigFolder();
