#include "services/alarms/DesktopReminders.h"

#include "base/files/FolderLock.h"
#include "base/log/ExceptionLog.h"
#include "services/alarms/DesktopNotifier.h"
#include "services/alarms/ReminderTimer.h"

namespace
{
// Short, because the game may have to wait this long when it quits.
constexpr int ReminderWaitMs = 100;
constexpr int ReminderWaitsBetweenChecks = 5;
}

DesktopReminders::~DesktopReminders()
{
    _isOver = true;
    if (_thread.joinable())
        _thread.join();
}

void DesktopReminders::Start()
{
    _thread = std::thread([this] { Guarded("reminders", [this] { Run(); }); });
}

std::optional<bool> DesktopReminders::HasNotificationService() const
{
    return _isServiceKnown ? std::optional(_hasService.load()) : std::nullopt;
}

void DesktopReminders::Run()
{
    const AlarmFileLock running(_store.GameLockFile());
    SessionBus bus;
    DesktopNotifier notifier(bus, _store, _options.Resources);
    _hasService = notifier.HasService();
    _isServiceKnown = true;

    ReminderTimer timer(bus, _options.Resources.parent_path() / "tessarine-remind");
    const auto setTimer = [&]
    {
        const AlarmBook book = _store.Read();
        if (_options.HasTimer)
            Guarded("reminder timer", [&] { timer.Set(book.IsAllowed == true && !book.Pending.empty()); });
    };
    for (int waits = 0; !_isOver; ++waits)
    {
        if (_hasService && waits % ReminderWaitsBetweenChecks == 0)
        {
            notifier.Update();
            setTimer();
        }
        if (notifier.WaitForClick(ReminderWaitMs) || FolderLock::WasWanted(_options.Data))
            _options.OnWanted();
    }
    if (_hasService)
        setTimer();
}
