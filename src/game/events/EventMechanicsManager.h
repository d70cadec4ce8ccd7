#pragma once

#include "base/objects/Object.h"

class LevelInfo;

// Puts the items of timed events into a level.
class EventMechanicsManager : public Object
{
public:
    void SetupWordsWithEventMechanics(LevelInfo&) {}
    void SetScheduledEventButtonsVisible(bool) {}
};
