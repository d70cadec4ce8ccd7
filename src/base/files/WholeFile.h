#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// The bytes of a file, or nothing when it cannot be read.
std::optional<std::string> ReadWholeFile(const std::filesystem::path& path);

// What a written file survives: only a crash of the program, or also a power cut. The latter takes some ten
// milliseconds.
enum class Survives
{
    Crash,
    PowerCut
};

// Replaces a file in one step: readers find the old or the new text, never a part of it, even after a crash. Only its
// owner may read it. A folder with its name is deleted. Throws a filesystem_error that says what is wrong.
void WriteWholeFile(const std::filesystem::path& path, std::string_view text, Survives survives = Survives::Crash);
