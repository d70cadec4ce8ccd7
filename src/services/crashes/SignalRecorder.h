#pragma once

#include <filesystem>

// Writes one line about the signal that kills the process, then lets it die of that signal.
namespace SignalRecorder
{
// The second file exists while the game runs. It is deleted once a crash is recorded, so that the next start does not
// report the same end twice.
void Install(const std::filesystem::path& records, const std::filesystem::path& runningFile);
// Call this after libraries have been loaded, so that the recorded stack contains their names.
void UpdateModuleList();
void SetBackground(bool isBackground);
}
