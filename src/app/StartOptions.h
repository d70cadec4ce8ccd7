#pragma once

#include "app/publishing/TextToPublish.h"
#include "base/geometry/Geometry.h"
#include "base/json/Json.h"
#include "services/cloud/doors/ServerAddress.h"

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// What the player of ./play has asked for; that file lists the options.
struct StartOptions
{
    // In pixels; without it the window suits the display.
    std::optional<Vec2> Size;
    // Empty means the one that the player has chosen, at first that of the system.
    std::string Language;
    // Empty means the folder of this user.
    std::filesystem::path Data;
    std::filesystem::path Journey;
    // In place of playing: the server's program asks for the text that it may publish.
    std::optional<ValueToPublish> ToPublish;
    // What replaces members of the build settings, or null.
    Json Settings;
    // Without one the cloud runs inside the game.
    std::optional<ServerAddress> Server;
    bool IsBenchmark = false;
    bool IsFresh = false;
    bool IsDeveloper = false;

    // Fails with a sentence for the player.
    static StartOptions Parse(const std::vector<std::string>& arguments);
};
