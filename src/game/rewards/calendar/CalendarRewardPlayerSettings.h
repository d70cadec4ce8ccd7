#pragma once

#include "cloud/CloudTime.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "kit/player/Saved.h"

// The login calendar in the cloud.
struct CalendarSnapshot
{
    int DayProgress = 1;
    bool IsCollect = false;
    CloudTime NextRewardDate;
    std::vector<int> RewardVideoDays;
    int LongProgress = 0;

    void Fields(Archive& a)
    {
        a("DayProgress", DayProgress);
        a("IsCollect", IsCollect);
        a("NextRewardDate", NextRewardDate);
        a("RewardVideoDays", RewardVideoDays);
        a("LongProgress", LongProgress);
    }
};

// The player's progress in the week and the month of the login calendar. That month has nothing to do with the date: it
// starts over when its last target is reached.
class CalendarRewardPlayerSettings : public BasePlayerSettings
{
public:
    static constexpr int MinBonusMultiplier = 2;
    static constexpr int MaxBonusMultiplier = 3;

    CalendarRewardPlayerSettings(Preferences& preferences, const CalendarRewardRemoteConfig& config)
        : BasePlayerSettings(preferences),
          _config(config)
    {
    }

    Saved<bool> IsUnlock{this, "_CalendarRewardIsUnlock"};
    // From 1 to 7.
    Saved<int> DayProgress{this, "_CalendarRewardDayProgress", 1};
    Saved<bool> IsCollectToday{this, "_CalendarRewardIsCollectToday"};
    // The midnight after the last collected gift or the start of the week.
    Saved<DateTime> NextRewardDate{this, "_CalendarRewardNextRewardDate"};
    // The gifts of the current week, copied from the document when the week began.
    Saved<CalendarDays> LocalCalendarConfig{this, "_CalendarRewardLocalRewardConfig"};
    // The days of this week whose gift was multiplied for watching a video.
    Saved<std::vector<int>> RewardVideoDays{this, "_CalendarRewardRewardVideoDays"};
    Saved<int> BonusMultiplier{this, "_CalendarRewardBonusMultiplier", MinBonusMultiplier};

    // Whether today's gift has not been collected yet.
    bool CanBeShown() const { return IsUnlock && !IsCollectToday; }
    // Always from 1 to 7, even if another number is stored.
    int CurrentDay() const;
    // Days count from 1. A day that the week does not have brings nothing.
    CalendarDayRewardConfig DayReward(int day) const;
    void AddRewardVideoDays(int day);

    // The targets of the current month, copied from the document when the month began.
    std::vector<int> LocalProgressConfig() const;
    void SetLocalProgressConfig(const std::vector<int>& targets) { _localProgressConfig = targets; }
    // The days collected in the current month. A number beyond the document's last target is stored as 0; without
    // targets nothing is stored.
    int LongProgress() const { return _longProgress; }
    void SetLongProgress(int days);

    CalendarSnapshot GetSnapshot() const;
    void SetSnapshot(const CalendarSnapshot& snapshot);

    // The progress in the week, as JSON.
    std::string StoreCalendarRewardState() const;

private:
    const CalendarRewardRemoteConfig& _config;
    Saved<std::vector<int>> _localProgressConfig{this, "_CalendarLocalProgressConfig"};
    Saved<int> _longProgress{this, "_CalendarLongProgress"};
};

// How a video multiplies a day's gift: each time the player refuses, the next offer gets better.
namespace CalendarBonusLogic
{
// There is no bonus on the first day of a week.
bool NeedShowBonusDialog(const CalendarRewardPlayerSettings& calendar);
int GetBonusMultiplier(const CalendarRewardPlayerSettings& calendar);
void OnBonusRefused(CalendarRewardPlayerSettings& calendar);
void Reset(CalendarRewardPlayerSettings& calendar);
}
