#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

class LevelInfo;

// The events of the current level. Call an event to raise it.
class LevelEvents : public Object
{
public:
    // The level is on the screen and can be played.
    Event<LevelInfo*> OnLevelStart;
    // A word was swiped or completed in another way, and the state of the board has been updated.
    Event<> OnWordJudged;
    // The board is about to be saved: what listeners change is saved together with it.
    Event<> OnBoardSaving;
    // Raised while the last word is judged. Changes that listeners make are saved with the completed level.
    Event<> OnLevelSaving;
    // The letters of the last word have arrived on the board.
    Event<> OnLevelComplete;
    // The player is leaving, but the level is still visible.
    Event<> OnLevelLeave;
    // The level is over: complete or left.
    Event<> OnLevelClear;
    Event<> OnFinalScreenShown;
};
