#pragma once

#include "base/container/Container.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/Clocks.h"
#include "services/alarms/AlarmStore.h"
#include "services/alarms/IAlarms.h"
#include "services/device/IScheduledNotifications.h"

#include <map>

// Who shows what stands in the store: the desktop, or the one that journeys play.
class IReminderDesktop
{
public:
    virtual ~IReminderDesktop() = default;

    virtual const AlarmStore& Store() const = 0;
    virtual std::optional<bool> HasNotificationService() const = 0;
};

// Keeps the game's alarms in the store. What is planned is written at most once a second, and when the game rests.
class Alarms : public Object,
               public IAlarms,
               public IScheduledNotifications,
               public ILateTickable,
               public ILifeCycleSubscriber
{
public:
    Alarms(IReminderDesktop& desktop, const Clocks& clocks, AppLifeCycleController& lifeCycle);
    ~Alarms() override;

    void StartAlarm(
        const std::string& notificationId, const std::string& configuratorId, int slot, int interval,
        const std::string& viewDataJson) override;
    void ResetAlarm(int slot) override { _planned[slot].reset(); }
    void Hide() override;
    std::optional<std::string> TakeClickedId() override;

    std::optional<bool> IsAvailable() const override { return _desktop.HasNotificationService(); }
    std::optional<bool> IsAllowed() const override { return _desktop.Store().Read().IsAllowed; }
    void SetAllowed(bool isAllowed) override;

    void CancelAllScheduledNotifications() override;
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
};
