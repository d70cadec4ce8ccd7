#pragma once

#include "engine/preferences/Preferences.h"

#include <string>
#include <string_view>
#include <vector>

// A friend or an invented rival, as earlier versions of the game have known them.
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

// Players are saved as "id score isBot speed seaHorse crab medusa" with ";" between them. The last three may be
// missing; what cannot be read is left out.
struct PlayerInfoForm
{
    using List = std::vector<PlayerInfo>;
    static List Read(const Preferences& preferences, std::string_view key, const List& defaultValue);
    static void Write(Preferences& preferences, std::string_view key, const List& players);
};
