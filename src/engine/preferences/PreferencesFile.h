#pragma once

#include "base/files/WholeFile.h"

#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <variant>

using PreferenceValue = std::variant<int32_t, float, std::string>;
using PreferenceValues = std::map<std::string, PreferenceValue, std::less<>>;

// The player's saved data on the disk: one file, the last good copy beside it, and a broken one under a third name.
class PreferencesFile
{
public:
    explicit PreferencesFile(std::filesystem::path path, Survives survives = Survives::Crash);

    // Reads the file, or the last good copy if the file is missing or broken; empty for a new player. If the game may
    // not read the file, leaves it alone and throws an exception with a message for the player.
    PreferenceValues Load();
    // Throws a filesystem_error when the disk refuses.
    void Save(const PreferenceValues& values) const;

private:
    std::filesystem::path SiblingPath(const char* ending) const;

    std::filesystem::path _path;
    Survives _survives;
};
