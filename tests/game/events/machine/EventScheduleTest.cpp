#include "app/journeys/PlayedWorld.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyZone.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMechanicResolvers.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/machine/schedule/EventMachineRemoteConfig.h"
#include "kit/player/PlayerSettings.h"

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

// A player in Berlin begins a level every evening, and has seen the result of whatever is over.
TEST(EventSchedule, AYearBringsEachEventInItsWeek)
{
    PlayedWorld world;
    JourneyPlayer player(world);
    SetJourneyZone("Europe/Berlin");
    player.Start({.Size = {540, 960}});
    player.Run(5);
    Container& services = player.Services();
    services.Get<PlayerSettings>().TotalLevelId = 60;
    services.Get<PlayerSettings>().InstallDate = int((DateTime(2025, 12, 31, 12) - DateTime::UnixEpoch()).TotalHours());
    services.Get<EventScheduleAvailableEventsProvider>().AddEvent(EventMechanicType::CustomEvent);
    auto& machine = services.Get<EventMachineController>();
    std::map<std::string, int> starts;
    int ends = 0;
    machine.EventChanged.Add(
        [&](const EventMachineEvent& event)
        {
            if (event.State == EventMachineEventState::Started)
                ++starts[EnumName(event.MachineMechanic)];
            ends += event.State == EventMachineEventState::End;
        });

    for (DateTime day(2026, 1, 5, 18); day < DateTime(2027, 1, 4); day = day.AddDays(1))
    {
        player.SetDate(day.Ticks());
        player.RunFrame();
        for (const EventRecord& event : std::vector(services.Get<EventMachineEventsProvider>().GetActiveEvents()))
            if (event->IsExpired() && machine.TryEndEvent(event->Mechanic))
                ++ends;
        EXPECT_LE(machine.UpdateEvents(EventMachineEventMechanicType::Event).size(), 1u);
        machine.UpdateEvents(EventMachineEventMechanicType::Promotion);
    }
    player.SetDate(DateTime(2027, 1, 11).Ticks());
    player.RunFrame();

    const std::map<std::string, int> expected{{"KnowledgeEvent", 26},        {"FakeContest", 52},
                                              {"ChristmasPromotion", 1},     {"CustomEventWinter", 4},
                                              {"CustomEventSpringVibes", 5}, {"CustomEventHolidayOfMiracles", 2},
                                              {"CustomEventSummer", 7},      {"CustomEventAutumn", 4},
                                              {"CustomEventHalloween", 2},   {"CustomEventNewYear", 2}};
    EXPECT_EQ(starts, expected);
    EXPECT_EQ(ends, 105);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}
