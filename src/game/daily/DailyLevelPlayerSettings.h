#pragma once

#include "base/container/Service.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/DailyLevelConfigInfo.h"
#include "game/daily/DailyLevelOpenState.h"
#include "kit/player/Saved.h"

#include <map>

class MyDtTime;
struct DailyLevelConfig;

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

// What is fixed for a day as long as the game runs.
struct DailyLevelMeta
{
    // Empty until one is chosen.
    std::string LevelId;
    ::DailyLevelConfigInfo DailyLevelConfigInfo;
};

// The calendars of all languages, as the cloud keeps them.
struct DailyLevelSnapshot
{
    // By language.
    OrderedMap<std::string, int> Passed;
    // By language and month, such as "2024-5": the saved text of the month.
    OrderedMap<std::string, OrderedMap<std::string, std::string>> MonthInfo;

    void Fields(Archive& a)
    {
        a("Passed", Passed);
        a("MonthInfo", MonthInfo);
    }
};

// The player's calendar of daily levels; each language has its own.
class DailyLevelPlayerSettings : public BasePlayerSettings
{
public:
    // Without a clock, as in tests of levels, there are no snapshots.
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
    std::optional<StartedDailyLevelData> GetStartedLevelData() const;
    // The started level of that day, if there is one.
    std::optional<StartedDailyLevelData> GetStartedLevelDataByDateTime(DateTime date) const;

    // The level chosen for a day: it stays the same while the game runs. Empty until one is chosen.
    std::string GetLevelId(DateTime date) const;
    void SetLevelId(DateTime date, const std::string& levelId);

    // A day that has no fish settings yet takes them from the document.
    DailyLevelMeta GetDailyLevelsMeta(DateTime date, const DailyLevelConfig& config);
    void SetDailyLevelsMeta(DateTime date, DailyLevelMeta meta) { _metas[KeyOf(date)] = std::move(meta); }
    void RemoveDailyLevelsMeta(DateTime date) { _metas.erase(KeyOf(date)); }
    // Forgets what was fixed for all days.
    void ResetCachedData() { _metas.clear(); }

    std::optional<CompletedDailyLevelData> GetLastCompletedDailyLevel() const;
    // The day on which a daily level was completed last, in whatever language.
    std::optional<DateTime> GetLastCompletedDailyLevelDate() const;
    void SetLastCompletedDailyLevelDate(DateTime date);
    // The first day of the month that the player saw last; today for one who has seen none.
    DateTime GetLastDateTime(DateTime now) const;
    void SetLastDateTime(DateTime date);
    // Drops what lies in the future: the clock was set back.
    void ValidateSavedData(DateTime now);

    DailyLevelSnapshot GetSnapshot() const;
    // Months that it lacks stay as they are.
    void SetSnapshot(const DailyLevelSnapshot& snapshot);
    // Another player goes on here.
    void ForgetLevels();

    // The last levels, the oldest first: they shall not come again soon. 19 are loaded, and a new one makes 20.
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
    // Language and day.
    using DayKey = std::pair<std::string, int64_t>;

    DayKey KeyOf(DateTime date) const { return {CurrentLocale(), date.Date().Ticks()}; }
    Saved<CalendarMonthInfo> MonthInfo(int year, int month);

    Saved<std::vector<std::string>, SavedForm::Plain> _lastDailyLevelIds{this, PerLocale{"_DailyLevelLasdIds_"}};
    Saved<std::string> _lastCompletedDate{this, "_LastCompletedDailyLevelDate"};
    // The language in which a level was added last; any other list counts as just loaded.
    std::string _localeOfLastAdded;
    std::map<DayKey, DailyLevelMeta> _metas;
    OptionalService<const MyDtTime> _time;
};
