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

// Where the player stands in the week and the month of the login calendar.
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
    // The midnight after the last collection or restart.
    Saved<DateTime> NextRewardDate{this, "_CalendarRewardNextRewardDate"};
    // The days that the running week pays, as they were at its start.
    Saved<CalendarDays> LocalCalendarConfig{this, "_CalendarRewardLocalRewardConfig"};
    // The days of this week that a video multiplied.
    Saved<std::vector<int>> RewardVideoDays{this, "_CalendarRewardRewardVideoDays"};
    Saved<int> BonusMultiplier{this, "_CalendarRewardBonusMultiplier", MinBonusMultiplier};

    // Whether today's reward waits.
    bool CanBeShown() const { return IsUnlock && !IsCollectToday; }
    // A stored day beyond the week counts as the nearest one.
    int CurrentDay() const;
    // From 1; a day that the week lacks brings nothing.
    CalendarDayRewardConfig DayReward(int day) const;
    void AddRewardVideoDays(int day);

    // The targets of the running month, as they were at its start.
    std::vector<int> LocalProgressConfig() const;
    void SetLocalProgressConfig(const std::vector<int>& targets) { _localProgressConfig = targets; }
    // Its collected days. Beyond the last target of the document they begin again; without targets nothing is stored.
    int LongProgress() const { return _longProgress; }
    void SetLongProgress(int days);

    CalendarSnapshot GetSnapshot() const;
    void SetSnapshot(const CalendarSnapshot& snapshot);

    // The week as a text.
    std::string StoreCalendarRewardState() const;

private:
    const CalendarRewardRemoteConfig& _config;
    Saved<std::vector<int>> _localProgressConfig{this, "_CalendarLocalProgressConfig"};
    Saved<int> _longProgress{this, "_CalendarLongProgress"};
};

// What a video does to a day's reward: each refusal makes the next offer better.
namespace CalendarBonusLogic
{
// The first day of a week offers none.
bool NeedShowBonusDialog(const CalendarRewardPlayerSettings& calendar);
int GetBonusMultiplier(const CalendarRewardPlayerSettings& calendar);
void OnBonusRefused(CalendarRewardPlayerSettings& calendar);
void Reset(CalendarRewardPlayerSettings& calendar);
}
