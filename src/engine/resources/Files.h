#pragma once

#include "base/objects/Object.h"

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// The one folder in which the game keeps files for the player. Names are relative to it and have slashes; they may come
// from archives, servers and other players: one that could leave the folder counts as not found.
// Usable from any thread.
class Files : public Object
{
public:
    explicit Files(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // False for absolute paths, drives, backslashes, ".." and control characters.
    static bool IsSafeName(std::string_view name);

    bool Exists(std::string_view name) const;
    std::optional<std::string> Read(std::string_view name) const;
    // Replaces the whole file in one step. Throws when its folder is missing or the disk refuses.
    void Write(std::string_view name, std::string_view bytes) const;
    void CreateFolder(std::string_view name) const;
    // Deletes a file, or a folder with all that is in it; an absent one is harmless.
    void Delete(std::string_view name) const;

    // The full path, for libraries that open the file themselves. Throws if the name is not safe.
    std::filesystem::path PathOf(std::string_view name) const;

private:
    std::filesystem::path _folder;
};
