#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

class LevelInfo;

// What happens to the running level, for everybody who goes along with it. Call an event to raise it.
class LevelEvents : public Object
{
public:
    // The level is on the screen and can be played.
    Event<LevelInfo*> OnLevelStart;
    // The last word has landed and the progress is saved.
    Event<> OnLevelComplete;
    // The level is over: complete or left.
    Event<> OnLevelClear;
    Event<> OnFinalScreenShown;
};
