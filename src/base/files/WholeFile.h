#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// The bytes of a file, or nothing when it cannot be read.
std::optional<std::string> ReadWholeFile(const std::filesystem::path& path);

// What a written file is safe from: the end of the program at any moment, or a power cut as well. For the latter the
// disk takes some ten milliseconds.
enum class Survives
{
    Crash,
    PowerCut
};

// Replaces a file in one step: whoever reads it finds the old or the new text, never a part, also after a crash.
// Only its owner may read it. A folder of that name is deleted. Throws a filesystem_error that says what is wrong.
void WriteWholeFile(const std::filesystem::path& path, std::string_view text, Survives survives = Survives::Crash);
