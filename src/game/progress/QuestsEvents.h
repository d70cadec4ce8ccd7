#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

class LevelInfo;

struct LevelCompleteEventData
{
    // Lives as long as the call.
    const LevelInfo* Level = nullptr;
    int RatingCollected = 0;
    bool WithMistake = false;
    int DailyLevelStarsCollected = 0;
};

// What quests and counters want to know of the game. Call an event to raise it.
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
    // The first play of a day; true when the last was the day before.
    Event<bool> OnAppOpened;
};
