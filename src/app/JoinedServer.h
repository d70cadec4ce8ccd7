#pragma once

#include "services/cloud/transports/ServerAddress.h"

#include <filesystem>
#include <optional>

struct StartOptions;

// Returns the server that this start uses. The data folder remembers the one in the options until the player leaves it,
// so the game finds its server also when it is started from the desktop's menu or by a reminder. Without a server, the
// cloud runs inside the game.
std::optional<ServerAddress> JoinedServer(const StartOptions& options, const std::filesystem::path& data);
