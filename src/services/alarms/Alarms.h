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

// Who shows what stands in the store: the desktop, or the one that journeys play.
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

// The system's alarms: one in each slot, shown as a notification when it is due. They are kept in the store. What is
// planned is written at most once a second, and when the game rests.
class Alarms : public Object, public ILateTickable, public ILifeCycleSubscriber
{
public:
    Alarms(IReminderDesktop& desktop, const Clocks& clocks, AppLifeCycleController& lifeCycle);
    ~Alarms() override;

    // Due in so many seconds, in place of what the slot has held. The configurator names the layout of the view data.
    void StartAlarm(
        const std::string& notificationId, const std::string& configuratorId, int slot, int interval,
        const std::string& viewDataJson);
    void ResetAlarm(int slot) { _planned[slot].reset(); }
    void CancelAllScheduledNotifications();
    // The player is gone, with his answer. Until the game ends, nothing is planned any more.
    void Forget();
    // Takes back what is shown; a click that was not asked for yet stays.
    void Hide();
    // The reminder on which the player has clicked, once. It is kept before it is forgotten here.
    std::optional<std::string> TakeClickedId(const Callback<std::string>& keep = nullptr);

    // Whether the system can show notifications; nothing while that is being found out.
    std::optional<bool> IsAvailable() const { return _desktop.HasNotificationService(); }
    // Nothing until the player has answered. Without a yes nothing is shown.
    std::optional<bool> IsAllowed() const { return _desktop.Store().Read().IsAllowed; }
    void SetAllowed(bool isAllowed);

    void WritePlanned();

    void LateTick() override;
    void OnAppFocus(bool) override {}
    void OnAppPause(bool) override { WritePlanned(); }
    void OnAppQuit() override { WritePlanned(); }

private:
    // False when the disk has refused; the game goes on without reminders then.
    bool Change(const std::function<void(AlarmBook&)>& change);

    IReminderDesktop& _desktop;
    const Clocks& _clocks;
    AppLifeCycleController& _lifeCycle;
    // By slot; not in the store yet.
    std::map<int, std::optional<Alarm>> _planned;
    double _lastWrite = 0;
    bool _isOver = false;
};
