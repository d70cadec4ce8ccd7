#pragma once

#include "base/dates/DateTime.h"
#include "base/random/Guid.h"

#include <functional>
#include <memory>
#include <string>

namespace Cloud
{
class IDatabase;
}

// All that a cloud is made of and cannot know by itself. Its functions are called on any of its threads.
struct CloudOptions
{
    // A new connection with its tables ready; see OpenSqlite and OpenPostgres.
    std::function<std::unique_ptr<Cloud::IDatabase>()> OpenDatabase;
    // Each has a connection. With none, all happens inside the calls, and the owner calls Tick.
    int DatabaseThreads = 0;

    std::function<DateTime()> UtcNow;
    std::function<std::string(size_t count)> RandomBytes = SecureRandomBytes;
    // For trouble of the cloud's own.
    std::function<void(const std::string& sentence)> Log = [](const std::string&) {};

    // Teams, tournament and leaderboards are only kept up for several players.
    bool HasOtherPlayers = true;
    // Every player may move the tournament's clock and finish its week.
    bool IsTestMode = false;
    // For tests: pass phrases are hashed at the lowest cost.
    bool IsHashCheap = false;
    // Empty lets nobody finish a week.
    std::string OperatorKey;

    // The texts of content/cloud/tournament.json and of the packaged "teams_config".
    std::string TournamentSettings;
    std::string TeamsConfig;
};
