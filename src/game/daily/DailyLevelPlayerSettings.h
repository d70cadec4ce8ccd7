#pragma once

#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/DailyLevelOpenState.h"
#include "kit/player/Saved.h"

#include <map>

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

    // The day whose level is played, and how the player got into it. Nothing of it is saved.
    DateTime SelectedDate;
    DailyLevelOpenState OpenState = DailyLevelOpenState::Free;

    CalendarMonthInfo GetMonthInfo(int year, int month);
    void SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo);

    // Whether the level of this day can be played without paying for it again.
    bool IsDailyLevelAvailable(DateTime date);

    // The daily levels completed so far.
    Saved<int> PassedLevels{this, PerLocale{"_RuvuvovodAnalyticsPassedLevels_"}};
    // The started level of that day, if there is one.
    std::optional<StartedDailyLevelData> GetStartedLevelDataByDateTime(DateTime date) const;

    // The level chosen for a day: it stays the same while the game runs. Empty until one is chosen.
    std::string GetLevelId(DateTime date) const;
    void SetLevelId(DateTime date, const std::string& levelId);

    // The last 20 levels, the oldest first: they shall not come again soon.
    std::vector<std::string> GetLastDailyLevelIds() const;
    void AddLastDailyLevelIds(const std::string& levelId);

    // IsStored tells whether there is one.
    Saved<StartedDailyLevelData> StartedLevelData{this, PerLocale{"_DailyLevelStarted"}};
    Saved<CompletedDailyLevelData> LastCompletedDailyLevel{this, PerLocale{"DailyLevelLastCompeted"}};
    // A level was opened and is not complete.
    Saved<bool> IsLevelOpened{this, PerLocale{"_IsDailyLevelOpened"}};
    // The month that the player saw last, such as "2026-03".
    Saved<std::string> LastMonth{this, PerLocale{"_DailyLevelLastMonth"}};
    Saved<bool> IsDailyLevelTutorialShown{this, PerLocale{"_IsDailyLevelTutorialShown"}};
    Saved<bool> IsFishTutorialShown{this, PerLocale{"_IsDailyLevelIsFishTutorialShown"}};

private:
    Saved<CalendarMonthInfo> MonthInfo(int year, int month);

    Saved<std::vector<std::string>, SavedForm::Plain> _lastDailyLevelIds{this, PerLocale{"_DailyLevelLasdIds_"}};
    // By language and day.
    std::map<std::pair<std::string, int64_t>, std::string> _levelIds;
};
