#pragma once

#include "base/dates/DateTime.h"
#include "base/json/EnumByName.h"
#include "game/levels/EventMechanicType.h"
#include "kit/player/Saved.h"

#include <optional>

// A running event as old versions saved it.
struct ScheduledEventModel
{
    EventMechanicType Type = EventMechanicType::None;
    DateTime StartDate;
    TimeSpan Duration;
    TimeSpan PostDuration;

    void Fields(Archive& a)
    {
        EnumByName(a, "type", Type);
        a("start", StartDate);
        a("dura", Duration);
        a("post", PostDuration);
    }
};

class EventSchedulePlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<std::optional<ScheduledEventModel>> CurrentEvent{this, "_CurrentEvent"};
    void DeleteCurrentEvent() { CurrentEvent.Delete(); }
};
