#pragma once

#include "base/objects/Object.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>

class FoundWordsPlayerSettings;
class GameplayController;
class PlayerProgressSettings;
class RemoteValues;

// Counts all words that the player has ever found, and remembers the latest ones.
class FoundWordsCounter : public Object
{
public:
    FoundWordsCounter(
        GameplayController& gameplay, FoundWordsPlayerSettings& settings, PlayerProgressSettings& progress,
        const RemoteValues& config);

private:
    void OnWordFound(SelectWordResult result, const std::string& word);

    FoundWordsPlayerSettings& _settings;
    PlayerProgressSettings& _progress;
    const RemoteValues& _config;
};
