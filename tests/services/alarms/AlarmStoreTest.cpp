#include "services/alarms/AlarmStore.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "engine/journeys/JourneyTimeZone.h"

#include <gtest/gtest.h>

// The reminder was planned during summer time, for a day after its end.
TEST(AlarmStoreTest, WhatAnEarlierVersionHasPlannedKeepsItsHour)
{
    const TemporaryFolder folder;
    const AlarmStore store(folder.Path());
    const std::filesystem::path file = folder.Path() / AlarmStore::FileName;
    const auto hour = [](int month, int day, int hours) { return DateTime(2026, month, day).AddHours(hours).Ticks(); };
    WriteWholeFile(file, R"({"pending":[{"id":"a","slot":1,"due":)" + std::to_string(hour(10, 26, 16)) + "}]}");
    const std::chrono::sys_seconds written = std::chrono::sys_days(std::chrono::October / 20 / 2026);
    std::filesystem::last_write_time(file, std::chrono::file_clock::from_sys(written));

    SetProcessTimeZone("Europe/Berlin");
    for (int look = 0; look < 2; ++look)
    {
        EXPECT_EQ(store.Read().Pending.at(0).Due, hour(10, 26, 18)) << look;
        store.Change([](AlarmBook& book) { book.ClickedId = "b"; });
    }
    SetProcessTimeZone("UTC");
}
