#pragma once

#include "engine/preferences/Preferences.h"

#include <string>
#include <string_view>
#include <vector>

// A friend or a rival played by the game, in earlier versions.
struct PlayerInfo
{
    std::string Id;
    int Score = 0;
    bool IsBot = false;
    int Speed = 100;
    int SeaHorse = 0;
    int Crab = 0;
    int Medusa = 0;

    bool operator==(const PlayerInfo&) const = default;
};

// Players are saved as "id score isBot speed seaHorse crab medusa", separated by ";". The last three may be missing;
// players that cannot be read are skipped.
struct PlayerInfoFormat
{
    using List = std::vector<PlayerInfo>;
    static List Read(const Preferences& preferences, std::string_view key, const List& defaultValue);
    static void Write(Preferences& preferences, std::string_view key, const List& players);
};
