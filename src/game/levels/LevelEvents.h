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
    // A word was swiped or completed by a helper, and the board knows the result.
    Event<> OnWordJudged;
    // The board is about to be saved: what listeners change is saved together with it.
    Event<> OnBoardSaving;
    // In the call that judges the last word: what listeners change is saved together with the level.
    Event<> OnLevelSaved;
    // The last word has landed.
    Event<> OnLevelComplete;
    // The player goes; the level is still seen.
    Event<> OnLevelLeave;
    // The level is over: complete or left.
    Event<> OnLevelClear;
    Event<> OnFinalScreenShown;
};
