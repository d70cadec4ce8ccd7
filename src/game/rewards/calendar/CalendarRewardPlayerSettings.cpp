#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"

#include <algorithm>

namespace
{
struct CalendarRewardState
{
    int DayProgress = 1;
    int IsCollect = 0;
    DateTime NextRewardDate;
    std::vector<int> RewardVideoDays;

    void Fields(Archive& a)
    {
        a("DayProgress", DayProgress);
        a("IsCollect", IsCollect);
        a("NextRewardDate", NextRewardDate);
        a("RewardVideoDays", RewardVideoDays);
    }
};
}

int CalendarRewardPlayerSettings::CurrentDay() const
{
    return std::clamp<int>(DayProgress, 1, CalendarRewardConfig::RewardLastDayNumber);
}

CalendarDayRewardConfig CalendarRewardPlayerSettings::DayReward(int day) const
{
    // A copy that is lost or cannot be read is replaced by the document.
    CalendarDays days = LocalCalendarConfig;
    if (days.IsEmpty())
        days = _config.GetConfigData().DayRewards;
    if (day < 1 || size_t(day) > days.Count())
        return {};
    return (days.begin() + day - 1)->second;
}

void CalendarRewardPlayerSettings::AddRewardVideoDays(int day)
{
    std::vector<int> days = RewardVideoDays;
    days.push_back(day);
    RewardVideoDays = days;
}

std::vector<int> CalendarRewardPlayerSettings::LocalProgressConfig() const
{
    const std::vector<int> targets = _localProgressConfig;
    return targets.empty() && IsUnlock ? _config.GetConfigData().CalendarLongProgressIntervals : targets;
}

void CalendarRewardPlayerSettings::SetLongProgress(int days)
{
    const std::vector<int>& targets = _config.GetConfigData().CalendarLongProgressIntervals;
    if (!targets.empty())
        _longProgress = days > std::ranges::max(targets) ? 0 : days;
}

CalendarSnapshot CalendarRewardPlayerSettings::GetSnapshot() const
{
    return {DayProgress, IsCollectToday, NextRewardDate.Get(), RewardVideoDays, LongProgress()};
}

void CalendarRewardPlayerSettings::SetSnapshot(const CalendarSnapshot& snapshot)
{
    DayProgress = snapshot.DayProgress;
    IsCollectToday = snapshot.IsCollect;
    NextRewardDate = snapshot.NextRewardDate.Local();
    RewardVideoDays = snapshot.RewardVideoDays;
    SetLongProgress(snapshot.LongProgress);
}

std::string CalendarRewardPlayerSettings::StoreCalendarRewardState() const
{
    return WriteRecord(CalendarRewardState{DayProgress, IsCollectToday ? 1 : 0, NextRewardDate, RewardVideoDays});
}

bool CalendarBonusLogic::NeedShowBonusDialog(const CalendarRewardPlayerSettings& calendar)
{
    return calendar.CurrentDay() != 1;
}

int CalendarBonusLogic::GetBonusMultiplier(const CalendarRewardPlayerSettings& calendar)
{
    return calendar.BonusMultiplier;
}

void CalendarBonusLogic::OnBonusRefused(CalendarRewardPlayerSettings& calendar)
{
    calendar.BonusMultiplier = std::min(calendar.BonusMultiplier + 1, CalendarRewardPlayerSettings::MaxBonusMultiplier);
}

void CalendarBonusLogic::Reset(CalendarRewardPlayerSettings& calendar)
{
    calendar.BonusMultiplier = CalendarRewardPlayerSettings::MinBonusMultiplier;
}
