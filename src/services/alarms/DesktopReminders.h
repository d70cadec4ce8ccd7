#pragma once

#include "services/alarms/Alarms.h"

#include <atomic>
#include <thread>

// Shows reminders while the game runs, and leaves a timer for when it is closed. It talks to the desktop on a thread of
// its own, which goes on while the game is minimised.
class DesktopReminders : public Object, public IReminderDesktop
{
public:
    struct Options
    {
        std::filesystem::path Data;
        std::filesystem::path Resources;
        // Only the user's own folder gets a timer.
        bool HasTimer = false;
        // Called on the thread.
        std::function<void()> OnClick;
    };

    explicit DesktopReminders(Options options) : _options(std::move(options)), _store(_options.Data) {}
    ~DesktopReminders() override;

    // After the game has dropped what is overdue.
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
