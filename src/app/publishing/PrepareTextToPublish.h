#pragma once

#include <filesystem>
#include <string>

// A value of the remote configuration that the operator wants to publish to all players.
struct ValueToPublish
{
    std::string Key;
    // Empty to replace what was published with the value that is built into the game.
    std::filesystem::path File;
    // A file with the texts of everything that is published now, by key.
    std::filesystem::path Published;
};

// Returns the text to publish, with a higher version for documents, so that running games accept it. Tries it in a game
// first, and throws an error for the operator if the game cannot use it. The text is empty if it is enough to withdraw
// a single value.
std::string PrepareTextToPublish(const ValueToPublish& value);
