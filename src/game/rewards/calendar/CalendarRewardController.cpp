#include "game/rewards/calendar/CalendarRewardController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>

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
    // The counter reported the days since the last run before anybody could listen.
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
    // On a new device, progress may have been restored before the calendar was unlocked.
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
    _inventory.DeliverShopGoods(
        reward.Rewards, BiAnalyticsHelper::BuildIncomeParameters(
                            "calendar_reward", CurrencySourceType::DailyBonus, CurrencyMonetizationType::Free));
    if (reward.EventType != RewardEventType::None)
    {
        _rewardEvents.Activate(reward.EventType);
        _analytics.TrackCalendarRewardMechanicEventActiveEvent(reward.EventType);
    }
    _analytics.TrackCalendarRewardCollectedEvent(day);
}

std::optional<int> CalendarRewardController::AddDayToMonth()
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
    if (!_settings.IsUnlock || days == 0)
        return;
    if (days != 1 || !_settings.IsCollectToday)
    {
        _analytics.TrackCalendarRewardInterruptEvent(_settings.DayProgress);
        return ResetCalendarReward();
    }
    if (_settings.CurrentDay() == CalendarRewardConfig::RewardLastDayNumber)
        return ResetCalendarReward();

    _settings.DayProgress = _settings.CurrentDay() + 1;
    _settings.IsCollectToday = false;
    OnCalendarRewardUpdated();
}

void CalendarRewardController::OnProgressRestored()
{
    if (!_settings.IsUnlock)
        return;
    // NextRewardDate is the day after the game was saved, but the same day while a gift from day 2 on is not collected
    // yet.
    const bool isWaiting = !_settings.IsCollectToday && _settings.CurrentDay() > 1;
    // A date that was saved in another time zone is some hours off midnight.
    const int days = (Tomorrow() - _settings.NextRewardDate.Get().AddHours(12).Date()).Days() - isWaiting;
    // An event that today's gift has started on another device must also run on this one.
    const RewardEventType event = days == 0 && _settings.IsCollectToday
                                      ? _settings.DayReward(_settings.CurrentDay()).EventType
                                      : RewardEventType::None;
    // A negative number means that the other device's date was ahead of this one's.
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

DateTime CalendarRewardController::Tomorrow() const
{
    return _time.Now().Date().AddDays(1);
}
