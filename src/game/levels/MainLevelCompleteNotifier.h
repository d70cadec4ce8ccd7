#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

struct MainLevelCompleteData
{
    // Whole seconds since the level was started or last resumed.
    int Playtime = 0;
    // In the order of the board.
    std::vector<std::string> Words;
};

// Tells that a main level is complete, before the player's progress moves on. Call the event to raise it.
class MainLevelCompleteNotifier : public Object
{
public:
    Event<MainLevelCompleteData> OnCompleted;
};
