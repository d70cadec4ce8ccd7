#pragma once

#include "base/objects/Object.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>

class GameplayController;
class PlayerProgressSettings;
class PlayerSettings;
class RemoteValues;

// Counts the words of the player's life and remembers the last ones.
class FoundWordsCounter : public Object
{
public:
    FoundWordsCounter(
        GameplayController& gameplay, PlayerSettings& player, PlayerProgressSettings& progress,
        const RemoteValues& config);

private:
    void OnWordFound(SelectWordResult result, const std::string& word);

    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    const RemoteValues& _config;
};
