#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

class LevelInfo;

struct LevelCompleteEventData
{
    // Only valid during the event.
    const LevelInfo* Level = nullptr;
    int RatingCollected = 0;
    bool WithMistake = false;
    int DailyLevelStarsCollected = 0;
};

// What quests and counters need to know about the game. Features raise these events.
class QuestsEvents : public Object
{
public:
    Event<LevelCompleteEventData> OnLevelComplete;
    Event<> OnHintUsed;
    Event<> OnBoughtProduct;
    // The lucky helm was turned.
    Event<> OnDailyBonusUsed;
    Event<> OnRewardVideoShown;
    Event<std::string> OnLinkOpened;
    // Raised on each new day on which the game is played; true if it was also played the day before.
    Event<bool> OnAppOpened;
};
