#pragma once

#include "base/events/Event.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"

class AppAnalytics;
class DailySessionCounterService;
class GlobalEventManager;
class InventoryController;
class MyDtTime;

// The events that a day of the calendar starts.
class IRewardEvents
{
public:
    virtual ~IRewardEvents() = default;

    // One that runs already is not made longer.
    virtual void Activate(RewardEventType type) = 0;
    virtual bool IsActive(RewardEventType type) const = 0;
};

// A gift for every local day on which the player comes, in a week that begins again after a missed one. The month
// counts all collected days.
class CalendarRewardController : public Object
{
public:
    CalendarRewardController(
        CalendarRewardPlayerSettings& settings, CalendarRewardRemoteConfig& config, InventoryController& inventory,
        IRewardEvents& rewardEvents, DailySessionCounterService& sessions, GlobalEventManager& events,
        const MyDtTime& time, AppAnalytics& analytics);

    // Another day has come, or the week pays something else.
    Event<> OnCalendarRewardUpdated;

    // Starts the calendar, once.
    void Unlock();

    // Pays the day unless it is taken; with the bonus it is multiplied.
    void CollectReward(bool withBonus);
    GoodsMap GetCurrentDayReward() const { return _settings.DayReward(_settings.CurrentDay()).Rewards; }

    // One more day of the month. Answers the index of the target that it reaches.
    std::optional<int> CountMonthDay();
    // A month that is over begins again.
    void OnProgressChanged();

    // For developer tools.
    void SetCheatProgress(int dayProgress);
    void SetCheatMonthProgress(int monthProgress) { _settings.SetLongProgress(monthProgress); }
    void ResetCheatProgress() { ResetCalendarReward(); }

private:
    void OnDateChanged(int days);
    void OnProgressRestored();
    void OnRemoteDataFetched();
    void ResetCalendarReward();
    void SetupConfigParameters();
    void SetupProgressConfigParameters();
    DateTime Tomorrow() const;

    CalendarRewardPlayerSettings& _settings;
    CalendarRewardRemoteConfig& _config;
    InventoryController& _inventory;
    IRewardEvents& _rewardEvents;
    const MyDtTime& _time;
    AppAnalytics& _analytics;
    // A week that began before the cloud had answered takes its days once more.
    bool _isWaitingForFetch = false;
};
