#pragma once

#include "app/publishing/PrepareTextToPublish.h"
#include "base/geometry/Geometry.h"
#include "base/json/Json.h"
#include "services/cloud/transports/ServerAddress.h"

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// The options given to ./play. The top of that script explains them.
struct StartOptions
{
    // In pixels. Without a value, the window is sized to fit the display.
    std::optional<Vec2> Size;
    // Empty means the language that the player has chosen, or the system's until they choose one.
    std::string Language;
    // Empty means the default data folder of the current user.
    std::filesystem::path Data;
    std::filesystem::path Journey;
    // When set, the program does not start the game but prints the text to publish for this value. The server's program
    // asks for it.
    std::optional<ValueToPublish> ToPublish;
    // What replaces members of the build settings, or null.
    Json Settings;
    // The server to join. The game stays with it until LeavesServer is set; see JoinedServer.
    std::optional<ServerAddress> Server;
    bool LeavesServer = false;
    // Prints the list of options.
    bool IsHelp = false;
    bool IsBenchmark = false;
    bool IsFresh = false;
    bool IsDeveloper = false;

    // Throws an error whose message is written for the player.
    static StartOptions Parse(const std::vector<std::string>& arguments);
};
