#pragma once

#include "engine/frame/Clocks.h"
#include "engine/resources/Files.h"
#include "engine/resources/TextResources.h"

#include <string>

// Reads the level documents of one kind: from the player's folder, where updates put newer ones, or else those that
// came with the game. These are copied to the folder when they are first read.
class JsonProvider
{
public:
    // The folder is the same in both places, as in "Levels4/Common".
    JsonProvider(std::string folder, const TextResources& resources, const Files& files, const Clocks& clocks);

    // Level ids come from scripts. An id that would lead to another document or folder is rejected.
    static bool IsLevelId(std::string_view id);

    // Empty when there is no such document.
    std::string LoadAndSaveFile(const std::string& locale, const std::string& name) const;
    // The next load takes the document that came with the game.
    void Reset(const std::string& locale, const std::string& name) const;

    // The same for all documents of the kind.
    void ResetAll() const;

    // The date of the data that came with the game.
    std::string ActualUrlId() const;

private:
    std::string PathOf(const std::string& locale, const std::string& name) const;
    void Save(const std::string& locale, const std::string& name, std::string_view text) const;

    std::string _folder;
    const TextResources& _resources;
    const Files& _files;
    const Clocks& _clocks;
};
