#pragma once

#include "base/tasks/Task.h"

#include <string>

// The teams in the cloud. There are none to ask for yet.
class FirestoreTeamsController : public Object
{
public:
    // Brings the player's team up to date after the cloud save was read.
    Task<> Sync(std::string /*teamName*/) { return Task<>::From(); }
};
