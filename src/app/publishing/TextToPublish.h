#pragma once

#include <filesystem>
#include <string>

// A value of the remote configuration on its way to all players, as the operator's command hands it over.
struct ValueToPublish
{
    std::string Key;
    // Empty for what came with the game: it takes the place of what was published.
    std::filesystem::path File;
    // Of the document that is published now; empty without one.
    std::string PublishedVersion;
};

// The text with which the value counts in running games, too: a document gets a higher version than the one before. A
// game takes it first, and fails with a sentence when it does not know the key or cannot use the value. Nothing has to
// be published when the game's own single value counts again.
std::string TextToPublish(const ValueToPublish& value);
