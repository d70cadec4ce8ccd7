#include "game/rewards/calendar/CalendarRewardController.h"

#include "base/dates/TimeZone.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>

namespace
{
constexpr int LastDay = CalendarRewardConfig::RewardLastDayNumber;
}

CalendarRewardController::CalendarRewardController(
    CalendarRewardPlayerSettings& settings, CalendarRewardRemoteConfig& config, InventoryController& inventory,
    IRewardEvents& rewardEvents, DailySessionCounterService& sessions, GlobalEventManager& events, const MyDtTime& time,
    AppAnalytics& analytics)
    : _settings(settings),
      _config(config),
      _inventory(inventory),
      _rewardEvents(rewardEvents),
      _time(time),
      _analytics(analytics)
{
    // The counter has told the days since the last run before anybody could listen.
    OnDateChanged(sessions.PreviousSessionDayDifferenceDays());
    sessions.OnDateChanged.Add(this, &CalendarRewardController::OnDateChanged);
    events.OnPlayerSettingsRestored.Add(this, &CalendarRewardController::OnProgressRestored);
    events.OnRemoteDataFetched.Add(this, &CalendarRewardController::OnRemoteDataFetched);
}

void CalendarRewardController::Unlock()
{
    if (_settings.IsUnlock)
        return;
    _settings.IsUnlock = true;
    SetupProgressConfigParameters();
    SetupConfigParameters();
    // On a new device the game may have been restored before.
    if (_settings.NextRewardDate.Get() != DateTime())
        OnProgressRestored();
}

void CalendarRewardController::CollectReward(bool withBonus)
{
    if (_settings.IsCollectToday)
        return;
    const int day = _settings.CurrentDay();
    const CalendarDayRewardConfig reward = _settings.DayReward(day).Times(withBonus ? _settings.BonusMultiplier : 1);

    _settings.IsCollectToday = true;
    _settings.NextRewardDate = Tomorrow();
    if (withBonus)
    {
        _settings.AddRewardVideoDays(day);
        CalendarBonusLogic::Reset(_settings);
    }
    Deliver(reward);
    if (reward.EventType != RewardEventType::None)
    {
        _rewardEvents.Activate(reward.EventType);
        _analytics.TrackCalendarRewardMechanicEventActiveEvent(reward.EventType);
    }
    _analytics.TrackCalendarRewardCollectedEvent(day);
}

void CalendarRewardController::Deliver(const CalendarDayRewardConfig& reward)
{
    _inventory.DeliverShopGoods(
        reward.Rewards, BiAnalyticsHelper::BuildIncomeParameters(
                            "calendar_reward", CurrencySourceType::DailyBonus, CurrencyMonetizationType::Free));
}

std::optional<int> CalendarRewardController::CountMonthDay()
{
    const int before = _settings.LongProgress();
    _settings.SetLongProgress(before + 1);
    if (_settings.LongProgress() == before)
        return {};

    const std::vector<int> targets = _settings.LocalProgressConfig();
    const auto reached = std::ranges::find(targets, _settings.LongProgress());
    OnProgressChanged();
    return reached == targets.end() ? std::nullopt : std::optional(int(reached - targets.begin()));
}

bool CalendarRewardController::KeepWeek(const CalendarSnapshot& here)
{
    const auto taken = [](int day, bool isCollected) { return isCollected ? day : day - 1; };
    const int daysHere = DaysSinceGift(here.NextRewardDate.Local());
    const int daysThere = DaysSinceGift(_settings.NextRewardDate);
    const int days = daysThere - daysHere;
    const int count = std::min({days, taken(here.DayProgress, here.IsCollect), LastDay});
    if (daysHere > 1 || daysThere <= 1 || count <= 0)
        return false;

    const std::vector<int> targets = _settings.LocalProgressConfig();
    // The week goes on when no day was missed between the devices. Else that of this one does.
    int day = count == days ? taken(_settings.CurrentDay(), _settings.IsCollectToday) : 0;
    for (int i = 0; i < count; ++i)
    {
        day = day % LastDay + 1;
        Deliver(_settings.DayReward(day));
        // A chest of the month waits for the next gift.
        if (const int monthDay = _settings.LongProgress() + 1; std::ranges::count(targets, monthDay) == 0)
            _settings.SetLongProgress(monthDay);
    }
    _settings.DayProgress = day;
    _settings.IsCollectToday = true;
    _settings.NextRewardDate = here.NextRewardDate.Local();
    return true;
}

void CalendarRewardController::OnProgressChanged()
{
    const std::vector<int> targets = _settings.LocalProgressConfig();
    if (targets.empty() || _settings.LongProgress() < std::ranges::max(targets))
        return;
    _settings.SetLongProgress(0);
    SetupProgressConfigParameters();
}

void CalendarRewardController::SetCheatProgress(int dayProgress)
{
    _settings.DayProgress = dayProgress;
    _settings.IsCollectToday = false;
    OnCalendarRewardUpdated();
}

void CalendarRewardController::OnDateChanged(int days)
{
    // The gift of a later day may have come on another device. One that waits is missed when its own day is over, which
    // a flight west makes longer.
    if (days > 0)
        days = std::min(days, std::max(0, DaysSinceGift(_settings.NextRewardDate) - !_settings.IsCollectToday));
    if (!_settings.IsUnlock || days == 0)
        return;
    if (days != 1 || !_settings.IsCollectToday)
    {
        _analytics.TrackCalendarRewardInterruptEvent(_settings.DayProgress);
        return ResetCalendarReward();
    }
    if (_settings.CurrentDay() == LastDay)
        return ResetCalendarReward();

    _settings.DayProgress = _settings.CurrentDay() + 1;
    _settings.IsCollectToday = false;
    OnCalendarRewardUpdated();
}

void CalendarRewardController::OnProgressRestored()
{
    if (!_settings.IsUnlock)
        return;
    const int days = DaysSinceGift(_settings.NextRewardDate);
    // The clock of the other device is wrong. It may have taken tomorrow's gift, but none of a later day.
    if (days < -1)
        _settings.NextRewardDate = Tomorrow();
    // What today's gift has started on the other device holds here, too.
    const RewardEventType event = days == 0 && _settings.IsCollectToday
                                      ? _settings.DayReward(_settings.CurrentDay()).EventType
                                      : RewardEventType::None;
    // Else the other device's date is ahead of this one's.
    if (days > 0)
        OnDateChanged(days);
    OnCalendarRewardUpdated();
    if (event != RewardEventType::None && !_rewardEvents.IsActive(event))
        _rewardEvents.Activate(event);
}

void CalendarRewardController::OnRemoteDataFetched()
{
    if (std::exchange(_isWaitingForFetch, false))
        SetupConfigParameters();
}

void CalendarRewardController::ResetCalendarReward()
{
    _settings.DayProgress = 1;
    _settings.IsCollectToday = false;
    _settings.NextRewardDate = Tomorrow();
    _settings.RewardVideoDays = std::vector<int>();
    CalendarBonusLogic::Reset(_settings);
    _isWaitingForFetch = true;
    SetupConfigParameters();
}

void CalendarRewardController::SetupConfigParameters()
{
    _settings.LocalCalendarConfig = _config.GetConfigData().DayRewards;
    OnCalendarRewardUpdated();
}

void CalendarRewardController::SetupProgressConfigParameters()
{
    _settings.SetLocalProgressConfig(_config.GetConfigData().CalendarLongProgressIntervals);
}

// By the calendar of the place where it was taken, or by that of this one. When a day is new by both, a night over the
// Pacific skips none.
int CalendarRewardController::DaysSinceGift(DateTime nextRewardDate) const
{
    // From Hawaii to New Zealand this is the date that began there.
    const DateTime there = nextRewardDate.ToUtc(DeviceTimeZone()).AddHours(13.9);
    const DateTime here = nextRewardDate.AddHours(12);
    const auto [least, most] = std::minmax({(Tomorrow() - there.Date()).Days(), (Tomorrow() - here.Date()).Days()});
    return least > 0 ? least : most;
}

DateTime CalendarRewardController::Tomorrow() const
{
    return _time.Now().Date().AddDays(1);
}
