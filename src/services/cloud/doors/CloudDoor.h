#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"
#include "cloud/CloudRequest.h"

#include <filesystem>

// The way to a cloud: to the one inside the game, or to a server. The client does not know which.
class CloudDoor : public Object
{
public:
    // The answer comes in a later frame. Without one in time the task fails as Unavailable.
    virtual Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) = 0;
    // As far as the device can tell without asking.
    virtual bool HasNetwork() const = 0;

    // Within the data folder.
    static constexpr const char* SessionsFileName = "cloud/sessions.json";

    // Of the server, without its key; empty for a cloud that the player has to himself.
    std::string Address;
    // Where this device keeps its sessions; without it they end with the run.
    std::filesystem::path SessionsFile;
    // What the check at the start of the game says; 0 is good.
    int StartStatus = 0;
};
