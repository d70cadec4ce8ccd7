#pragma once

#include "game/levels/EventMechanicType.h"
#include "kit/config/documents/JsonConfig.h"

// One event of a week.
struct EventConfig
{
    EventMechanicType EventType = EventMechanicType::None;
    std::vector<int> StartDayOfWeek;
    int StartHourOfDay = 0;
    int DurationlHours = 0;
    // Hours after the start during which a player can still join.
    int CanStartEventIntervalHours = 0;
    int PostEventDurationHours = 0;

    void Fields(Archive& a)
    {
        a("type", EventType);
        a("start_day_of_week", StartDayOfWeek);
        a("start_hour_of_day", StartHourOfDay);
        a("duration_hours", DurationlHours);
        a("can_start_event_interval_hours", CanStartEventIntervalHours);
        a("post_event_duration_hours", PostEventDurationHours);
    }
};

struct Week
{
    std::vector<EventConfig> Events;

    void Fields(Archive& a) { a("events", Events); }
};

// The weeks follow one another and begin again.
struct EventScheduleConfig
{
    std::vector<Week> Schedule;

    void Fields(Archive& a) { a("shedule", Schedule); }
};

// Unused by the game: EventMachineRemoteConfig decides when events run.
class EventScheduleRemoteConfig : public JsonConfig<EventScheduleConfig>
{
public:
    EventScheduleRemoteConfig() : JsonConfig("event_schedule_config") {}
};
