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

// The last completed daily level. It is kept until the calendar has shown the new stars.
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

// What was chosen for one day. It is kept in memory only, and chosen again for another attempt.
struct DailyLevelMeta
{
    // Empty until one is chosen.
    std::string LevelId;
    ::DailyLevelConfigInfo DailyLevelConfigInfo;
};

// The calendars of all languages, as the cloud keeps them.
struct DailyLevelSnapshot
{
    // The number of completed daily levels, by language.
    OrderedMap<std::string, int> Passed;
    // The saved JSON of each month, by language and month ("2024-5").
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
    // The clock is optional, because tests of levels have none. Only snapshots need it.
    using BasePlayerSettings::BasePlayerSettings;

    // The day whose level is being played, and how the player got into it. Neither is saved.
    DateTime SelectedDate;
    DailyLevelOpenState OpenState = DailyLevelOpenState::Free;

    CalendarMonthInfo GetMonthInfo(int year, int month);
    void SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo);

    // True for a day that was never played, or that is paid for.
    bool IsDailyLevelAvailable(DateTime date);

    // The daily levels completed so far.
    Saved<int> PassedLevels{this, PerLocale{"_RuvuvovodAnalyticsPassedLevels_"}};
    std::optional<StartedDailyLevelData> GetStartedLevelData() const;
    // The started level of that day, if there is one.
    std::optional<StartedDailyLevelData> GetStartedLevelDataByDateTime(DateTime date) const;

    // The level chosen for a day: it stays the same while the game runs. Empty until one is chosen.
    std::string GetLevelId(DateTime date) const;
    void SetLevelId(DateTime date, const std::string& levelId);

    // If the day has no fish settings yet, they are copied from the document.
    DailyLevelMeta GetDailyLevelsMeta(DateTime date, const DailyLevelConfig& config);
    void SetDailyLevelsMeta(DateTime date, DailyLevelMeta meta) { _metas[KeyOf(date)] = std::move(meta); }
    void RemoveDailyLevelsMeta(DateTime date) { _metas.erase(KeyOf(date)); }
    // Forgets what was chosen for all days.
    void ResetCachedData() { _metas.clear(); }

    std::optional<CompletedDailyLevelData> GetLastCompletedDailyLevel() const;
    // The day on which the player last completed a daily level, in any language.
    std::optional<DateTime> GetLastCompletedDailyLevelDate() const;
    void SetLastCompletedDailyLevelDate(DateTime date);
    // The first day of the month in which the player last opened the calendar or was told about its new chests. Today
    // if neither has happened yet.
    DateTime GetLastDateTime(DateTime now) const;
    void SetLastDateTime(DateTime date);
    // Drops dates that lie in the future because the clock was set back.
    void ValidateSavedData(DateTime now);

    DailyLevelSnapshot GetSnapshot() const;
    // Months that are not in the snapshot stay as they are.
    void SetSnapshot(const DailyLevelSnapshot& snapshot);
    // Deletes the calendars when another player takes over this device.
    void DeleteCalendars();

    // The ids of the last levels, oldest first, for the script that chooses the next one. After a start or a change of
    // language there are 19, and the next level makes 20.
    std::vector<std::string> GetLastDailyLevelIds() const;
    void AddLastDailyLevelIds(const std::string& levelId);

    // IsStored() tells whether there is a started level.
    Saved<StartedDailyLevelData> StartedLevelData{this, PerLocale{"_DailyLevelStarted"}};
    Saved<CompletedDailyLevelData> LastCompletedDailyLevel{this, PerLocale{"DailyLevelLastCompeted"}};
    // True from the start of a daily level until it is completed.
    Saved<bool> IsLevelOpened{this, PerLocale{"_IsDailyLevelOpened"}};
    // The month of GetLastDateTime, such as "2026-03".
    Saved<std::string> LastMonth{this, PerLocale{"_DailyLevelLastMonth"}};
    Saved<bool> IsDailyLevelTutorialShown{this, PerLocale{"_IsDailyLevelTutorialShown"}};
    Saved<bool> IsFishTutorialShown{this, PerLocale{"_IsDailyLevelIsFishTutorialShown"}};

private:
    // Language and day.
    using DayKey = std::pair<std::string, int64_t>;

    DayKey KeyOf(DateTime date) const { return {CurrentLocale(), date.Date().Ticks()}; }
    Saved<CalendarMonthInfo> MonthInfo(int year, int month);

    Saved<std::vector<std::string>, SaveFormat::Plain> _lastDailyLevelIds{this, PerLocale{"_DailyLevelLasdIds_"}};
    Saved<std::string> _lastCompletedDate{this, "_LastCompletedDailyLevelDate"};
    // The language in which this run of the game last added a level; see GetLastDailyLevelIds.
    std::string _localeOfLastAdded;
    std::map<DayKey, DailyLevelMeta> _metas;
    OptionalService<const MyDtTime> _time;
};
