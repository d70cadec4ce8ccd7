#pragma once

#include "game/events/contest/FakeContestRemoteConfig.h"
#include "game/events/EventScheduleRemoteConfig.h"
#include "game/events/marathon/MarathonRemoteConfig.h"
#include "game/events/trading/CustomEventConfig.h"

// The configuration documents of all timed events in one place.
struct EventScheduleConfigModel : Object
{
    EventScheduleConfigModel(
        EventScheduleRemoteConfig& schedule, ::FakeContestRemoteConfig& contest, ::CustomEventRemoteConfig& trading,
        ::CustomEventViewRemoteConfig& tradingView, ::MarathonRemoteConfig& marathon)
        : ScheduleRemoteConfig(schedule),
          FakeContestRemoteConfig(contest),
          CustomEventRemoteConfig(trading),
          CustomEventViewRemoteConfig(tradingView),
          MarathonRemoteConfig(marathon)
    {
    }

    // Each document parses its text again and then calls back with its name.
    void OnRemoteDataFetched(const Callback<std::string>& onParseComplete)
    {
        ScheduleRemoteConfig.OnRemoteDataFetched(onParseComplete);
        FakeContestRemoteConfig.OnRemoteDataFetched(onParseComplete);
        CustomEventRemoteConfig.OnRemoteDataFetched(onParseComplete);
        CustomEventViewRemoteConfig.OnRemoteDataFetched(onParseComplete);
        MarathonRemoteConfig.OnRemoteDataFetched(onParseComplete);
    }

    EventScheduleRemoteConfig& ScheduleRemoteConfig;
    ::FakeContestRemoteConfig& FakeContestRemoteConfig;
    ::CustomEventRemoteConfig& CustomEventRemoteConfig;
    ::CustomEventViewRemoteConfig& CustomEventViewRemoteConfig;
    ::MarathonRemoteConfig& MarathonRemoteConfig;
};
