#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

#include <gtest/gtest.h>

TEST(EventSchedule, UnusableEntriesAreDroppedAndTheRestWorks)
{
    const std::string weekly = R"({"type":"Cyclical","event_start_day_cyclical":[1],"event_show_week_cyclical":[1],
        "event_show_month":[1]})";
    const std::string dated = R"("Christmas":{"type":"Single","event_start_first_show_single":)";
    for (const std::string& entry :
         {R"("StarOdyssey":)" + weekly, std::string(R"("Bingo":{"type":"Cyclical"})"),
          std::string(R"("Bingo":{"type":7})"), dated + "[]}", dated + R"(["1.5"]})",
          dated + R"(["29.2.2028"],"event_finish_date":["5.3"]})", dated + R"(["9.5"],"event_finish_date":["2.5"]})"})
    {
        const EventMachineConfig config = EventMachineRemoteConfig().GetConfigObject(
            Json::Parse(R"({"weeks_cycle":2,"events":{)" + entry + R"(,"FakeContest":)" + weekly + "}}"));
        EXPECT_EQ(config.Dropped.size(), 1u) << entry;
        EXPECT_EQ(config.Events.Keys(), std::vector{EventMachineMechanicType::FakeContest}) << entry;
    }
}
