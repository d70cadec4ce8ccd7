#pragma once

#include "base/events/Event.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"

class AppAnalytics;
class DailySessionCounterService;
class GlobalEventManager;
class InventoryController;
class MyDtTime;

// The timed events that a day of the calendar can start.
class IRewardEvents
{
public:
    virtual ~IRewardEvents() = default;

    // Does not extend an event that is already running.
    virtual void Activate(RewardEventType type) = 0;
    virtual bool IsActive(RewardEventType type) const = 0;
};

// A gift for each local day on which the game is played, in weeks of seven days. A missed day starts the week over; the
// month counts all collected days.
class CalendarRewardController : public Object
{
public:
    CalendarRewardController(
        CalendarRewardPlayerSettings& settings, CalendarRewardRemoteConfig& config, InventoryController& inventory,
        IRewardEvents& rewardEvents, DailySessionCounterService& sessions, GlobalEventManager& events,
        const MyDtTime& time, AppAnalytics& analytics);

    // Raised when a new day has begun or the week's gifts have changed.
    Event<> OnCalendarRewardUpdated;

    // Starts the calendar; further calls do nothing.
    void Unlock();

    // Gives today's gift unless it was collected already. The bonus multiplies the gift.
    void CollectReward(bool withBonus);
    GoodsMap GetCurrentDayReward() const { return _settings.DayReward(_settings.CurrentDay()).Rewards; }

    // Counts one more day for the month. Returns the index of the target that this day reaches, if any.
    std::optional<int> AddDayToMonth();
    // Starts the month over when its last target is reached.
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
    // A week has begun, and its gifts are read again when the next remote update arrives.
    bool _isWaitingForFetch = false;
};
