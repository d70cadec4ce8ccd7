#pragma once

#include "base/container/Container.h"
#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/Clocks.h"
#include "services/alarms/AlarmStore.h"

#include <map>
#include <optional>
#include <string>

// Shows the reminders in the store. It is the player's desktop, or a stand-in for journeys.
class IReminderDesktop
{
public:
    virtual ~IReminderDesktop() = default;

    virtual const AlarmStore& Store() const = 0;
    virtual std::optional<bool> HasNotificationService() const = 0;
};

// Asks the player for the right to show notifications.
class INotificationPermission
{
public:
    virtual ~INotificationPermission() = default;

    virtual Task<bool> Request() = 0;
};

// Plans reminders, one for each slot. A reminder is shown as a notification when it is due. New plans are written to
// the store at most once a second, and when the game is paused or quits.
class Alarms : public Object, public ILateTickable, public ILifeCycleSubscriber
{
public:
    Alarms(IReminderDesktop& desktop, const Clocks& clocks, AppLifeCycleController& lifeCycle);
    ~Alarms() override;

    // Plans a reminder in this many seconds, in place of the slot's previous one. The configurator's id names the
    // layout of the view data.
    void StartAlarm(
        const std::string& notificationId, const std::string& configuratorId, int slot, int interval,
        const std::string& viewDataJson);
    void ResetAlarm(int slot) { _planned[slot].reset(); }
    void CancelAllScheduledNotifications();
    // Deletes all reminders and the player's answer, because the player deletes their data. Nothing is planned any more
    // until the game restarts.
    void Forget();
    // Removes the notification that is shown. A click that was not taken yet is kept.
    void Hide();
    // Returns the id of the reminder that the player has clicked, only once. "keep" can save the id before it is
    // deleted here.
    std::optional<std::string> TakeClickedId(const Callback<std::string>& keep = nullptr);

    // Whether the system can show notifications. Empty until that is known.
    std::optional<bool> IsAvailable() const { return _desktop.HasNotificationService(); }
    // Empty until the player has answered. Nothing is shown unless they have agreed.
    std::optional<bool> IsAllowed() const { return _desktop.Store().Read().IsAllowed; }
    void SetAllowed(bool isAllowed);

    void WritePlanned();

    void LateTick() override;
    void OnAppFocus(bool) override {}
    void OnAppPause(bool) override { WritePlanned(); }
    void OnAppQuit() override { WritePlanned(); }

private:
    // Returns false if the file cannot be written. The game continues without reminders then.
    bool Change(const std::function<void(AlarmBook&)>& change);

    IReminderDesktop& _desktop;
    const Clocks& _clocks;
    AppLifeCycleController& _lifeCycle;
    // New plans by slot, not yet written to the store.
    std::map<int, std::optional<Alarm>> _planned;
    double _lastWrite = 0;
    bool _isOver = false;
};
