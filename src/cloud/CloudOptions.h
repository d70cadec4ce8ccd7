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

// Everything that the cloud needs from outside. The functions are called on any of its threads.
struct CloudOptions
{
    // Opens a new connection and makes sure that its tables exist; see OpenSqlite and OpenPostgres.
    std::function<std::unique_ptr<Cloud::IDatabase>()> OpenDatabase;
    // Each thread has its own connection. With 0, everything runs inside the calls, and the owner has to call Tick.
    int DatabaseThreads = 0;

    std::function<DateTime()> UtcNow;
    std::function<std::string(size_t count)> RandomBytes = SecureRandomBytes;
    // Receives messages about failures of the cloud itself.
    std::function<void(const std::string& sentence)> Log = [](const std::string&) {};

    // False inside the game, where teams, tournament and leaderboards are not maintained.
    bool HasOtherPlayers = true;
    // How many times as much as usual each address may do.
    int AddressLimits = 1;
    // Allows every player to move the tournament's clock and to finish its week.
    bool IsTestMode = false;
    // For tests: pass phrases are hashed at the lowest cost.
    bool IsHashCheap = false;
    // The key with which the operator can finish a week early. When it is empty, no key is accepted.
    std::string OperatorKey;

    // The texts of content/cloud/tournament.json and of the packaged "teams_config".
    std::string TournamentSettings;
    std::string TeamsConfig;
};
