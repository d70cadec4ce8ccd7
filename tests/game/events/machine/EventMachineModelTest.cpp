#include "game/events/machine/EventMachineModelSourcePrefs.h"

#include <gtest/gtest.h>

TEST(EventMachineModel, IsSavedWithNamesAndLengths)
{
    Preferences preferences;
    EventMachineModelSourcePrefs source(preferences);
    EventMachineEvent event;
    event.EventMechanicType = EventMechanicType::FakeContest;
    event.EventMachineMechanicType = EventMachineMechanicType::FakeContest;
    event.EventState = EventMachineEventState::PostTime;
    event.MainDuration = {DateTime(2026, 3, 1), DateTime(2026, 3, 2, 12)};
    event.PostTimeDuration = TimeSpan::FromHours(24);
    source.GetModel().AddActiveEvent(std::make_shared<EventMachineEvent>(event));
    source.SaveModel();

    EXPECT_EQ(
        preferences.GetString("_EventMachineModel"),
        R"({"active_events":[{"EventMechanicType":"FakeContest","EventMachineMechanicType":"FakeContest",)"
        R"("EventType":"Single","EventState":"PostTime","MechanicType":"Event",)"
        R"("MainDuration":{"Start":"2026-03-01T00:00:00","End":"2026-03-02T12:00:00"},)"
        R"("PostTimeDuration":"1.00:00:00","IsParallel":true}]})");

    const EventMachineEvent read = *EventMachineModelSourcePrefs(preferences).GetModel().ActiveEvents().at(0);
    EXPECT_EQ(read.EventState, event.EventState);
    EXPECT_EQ(read.MainDuration.End, event.MainDuration.End);
    EXPECT_EQ(read.PostTimeDuration, event.PostTimeDuration);
}
