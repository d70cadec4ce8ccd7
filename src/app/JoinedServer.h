#pragma once

#include "services/cloud/transports/ServerAddress.h"

#include <filesystem>
#include <optional>

struct StartOptions;

// The server that this start uses: the one in the options, otherwise the one that was joined last with this data
// folder. So the game finds its server also when it is started from the desktop's menu or by a reminder. Without a
// server, the cloud runs inside the game.
std::optional<ServerAddress> JoinedServer(const StartOptions& options, const std::filesystem::path& data);
