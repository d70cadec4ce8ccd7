#pragma once

#include "game/progress/DailySessionCounterService.h"
#include "game/progress/QuestsEvents.h"

// Tells the quests about each new day on which the game is played, and whether it was also played the day before.
class QuestOpenAppTracker : public Object, public IInitializable
{
public:
    QuestOpenAppTracker(DailySessionCounterService& days, QuestsEvents& events) : _days(days), _events(events) {}

    void Initialize() override
    {
        HandleDateChanged(_days.PreviousSessionDayDifferenceDays());
        _days.OnDateChanged.Add(this, &QuestOpenAppTracker::HandleDateChanged);
    }

private:
    void HandleDateChanged(int difference)
    {
        if (difference > 0)
            _events.OnAppOpened(difference == 1);
    }

    DailySessionCounterService& _days;
    QuestsEvents& _events;
};
