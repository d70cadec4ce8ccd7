#pragma once

#include <filesystem>

// Writes one line about the signal that kills the process, then lets it die of that signal.
namespace SignalRecorder
{
// The second file says that the game runs. It goes with the record, so that one death is told once.
void Install(const std::filesystem::path& records, const std::filesystem::path& runningFile);
// Libraries that were loaded since then get their names in the stack, too.
void NoteModules();
void SetBackground(bool isBackground);
}
