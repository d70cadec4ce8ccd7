#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/Listening.h"

#include <optional>
#include <string>

struct NodeSnapshot
{
    // Nothing when the node is missing, or refused.
    std::optional<Json> Value;
    std::optional<CloudErrorCode> Error;
};

// The tree of the tournament. Reads and writes wait without a limit while there is no connection or no user. The nodes
// ".info/connected" and ".info/serverTimeOffset" (milliseconds) are kept by the client.
class IRealtimeDatabase
{
public:
    virtual ~IRealtimeDatabase() = default;

    // After all earlier writes. A missing node and a refusal are results.
    virtual Task<NodeSnapshot> Get(std::string path) = 0;
    // Writes go out in their order and end when the server has them; a refusal is a CloudError. Own listeners see a
    // write in the next frame, and only a refusal undoes it.
    virtual Task<> Set(std::string path, Json value) = 0;
    virtual Task<> Remove(std::string path) = 0;
    // The present value, then each other one. A refused listener gets the error and ends.
    virtual Listening Listen(std::string path, Callback<NodeSnapshot> onValue) = 0;

    virtual void GoOffline() = 0;
    virtual void GoOnline() = 0;
};
