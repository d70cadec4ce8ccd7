#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"
#include "cloud/CloudRequest.h"

#include <filesystem>

// The way to a cloud: to the one inside the game, or to a server. The client does not know which.
class CloudTransport : public Object
{
public:
    // The answer arrives in a later frame. If there is none in time, the task fails with Unavailable.
    virtual Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) = 0;
    // Whether the device believes that it has a network. Sends no request.
    virtual bool HasNetwork() const = 0;

    // Within the data folder.
    static constexpr const char* SessionsFileName = "cloud/sessions.json";

    // The server's address without its key. Empty for the cloud inside the game.
    std::string Address;
    // The SHA-256 of the server's public key in hex, if the player's game knows it.
    std::string Key;
    // Tells this server from all others. With a key, it stays the same when the server gets another address.
    const std::string& ServerId() const { return Key.empty() ? Address : Key; }
    // The file in which this device saves its sessions. If empty, they end with the game.
    std::filesystem::path SessionsFile;
    // The result of the check at the start of the game. 0 means that the cloud can be used.
    int StartStatus = 0;
    // Whether a server of this game is at the address, but not the one with the key.
    bool IsServerForeign = false;
};
