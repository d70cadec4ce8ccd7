#pragma once

#include "services/alarms/Alarms.h"

#include <atomic>
#include <thread>

// Shows reminders while the game runs, and installs a timer that shows them while it is closed. Also notices when the
// player starts the game a second time. Has its own thread, which continues while the game is minimised.
class DesktopReminders : public Object, public IReminderDesktop
{
public:
    struct Options
    {
        std::filesystem::path Data;
        std::filesystem::path Resources;
        // Whether to install the timer. Only for the user's own data folder.
        bool HasTimer = false;
        // The player has clicked a reminder or started the game a second time. Called on the other thread.
        std::function<void()> OnWanted;
    };

    explicit DesktopReminders(Options options) : _options(std::move(options)), _store(_options.Data) {}
    ~DesktopReminders() override;

    // Call this after the game has created Alarms, which drops overdue reminders.
    void Start();

    const AlarmStore& Store() const override { return _store; }
    std::optional<bool> HasNotificationService() const override;

private:
    void Run();

    const Options _options;
    const AlarmStore _store;
    std::atomic<bool> _hasService = false;
    std::atomic<bool> _isServiceKnown = false;
    std::atomic<bool> _isOver = false;
    std::thread _thread;
};
