#pragma once

#include "game/daily/CalendarMonthInfo.h"
#include "game/player/Saved.h"

// The unfinished daily level.
struct StartedDailyLevelData
{
    ::DateTime DateTime;
    // Nothing until the board was first saved.
    std::optional<std::string> BoardState;
    int CollectedFishesCount = 0;

    void Fields(Archive& a)
    {
        a("DateTime", DateTime);
        a("BoardState", BoardState);
        a("CollectedFishesCount", CollectedFishesCount);
    }
};

// The daily level that was completed last; the calendar shows the gain once.
struct CompletedDailyLevelData
{
    ::DateTime DateTime;
    int StarsBefore = 0;
    int StarsAfter = 0;

    void Fields(Archive& a)
    {
        a("DateTime", DateTime);
        a("StarsBefore", StarsBefore);
        a("StarsAfter", StarsAfter);
    }
};

// The player's calendar of daily levels; each language has its own.
class DailyLevelPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    CalendarMonthInfo GetMonthInfo(int year, int month);
    void SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo);

    // The daily levels completed so far.
    Saved<int> PassedLevels{this, PerLocale{"_RuvuvovodAnalyticsPassedLevels_"}};
    // IsStored tells whether there is one.
    Saved<StartedDailyLevelData> StartedLevelData{this, PerLocale{"_DailyLevelStarted"}};
    Saved<CompletedDailyLevelData> LastCompletedDailyLevel{this, PerLocale{"DailyLevelLastCompeted"}};
    // A level was opened and is not complete.
    Saved<bool> IsLevelOpened{this, PerLocale{"_IsDailyLevelOpened"}};
    Saved<bool> IsDailyLevelTutorialShown{this, PerLocale{"_IsDailyLevelTutorialShown"}};
    Saved<bool> IsFishTutorialShown{this, PerLocale{"_IsDailyLevelIsFishTutorialShown"}};

private:
    Saved<CalendarMonthInfo> MonthInfo(int year, int month);
};
