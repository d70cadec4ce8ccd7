#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

#include <gtest/gtest.h>

TEST(EventSchedule, AnUnusableEntryIsRefusedWithItsName)
{
    const EventMachineRemoteConfig document;
    const std::string weekly = R"({"type":"Cyclical","event_start_day_cyclical":[1],"event_show_week_cyclical":[1],
        "event_show_month":[1]})";
    const auto check = [&](const std::string& entry)
    {
        document.CheckConfig(
            Json::Parse(R"({"weeks_cycle":2,"events":{)" + entry + R"("FakeContest":)" + weekly + "}}"));
    };
    EXPECT_NO_THROW(check(""));
    const std::string dated = R"("Christmas":{"type":"Single","event_start_first_show_single":)";
    // An entry without dates takes the event out of the schedule.
    EXPECT_NO_THROW(check(dated + R"([],"event_time":5},)"));
    for (const std::string& entry :
         {R"("StarOdyssey":)" + weekly, std::string(R"("Bingo":{"type":7})"), dated + R"(["1.5"]})",
          dated + R"(["29.2.2028"],"event_finish_date":["5.3"]})", dated + R"(["9.5"],"event_finish_date":["2.5"]})"})
        EXPECT_THROW(check(entry + ","), FormatError) << entry;
}
