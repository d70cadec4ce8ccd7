#pragma once

#include "services/alarms/AlarmStore.h"
#include "services/alarms/SessionBus.h"

// Shows the store's current reminder as a notification of the desktop, and records in the store when the player clicks
// or closes it.
class DesktopNotifier
{
public:
    DesktopNotifier(SessionBus& bus, const AlarmStore& store, std::filesystem::path resources);
    // Removes the notification, because nobody would notice a later click.
    ~DesktopNotifier() { Withdraw(); }
    DesktopNotifier(const DesktopNotifier&) = delete;

    bool HasService();
    bool IsShowing() const { return _showing.has_value(); }

    // Shows what has become due, and withdraws what the game has hidden.
    void Update(bool showsDue = true);
    // Returns true if the player has clicked the notification.
    bool WaitForClick(int milliseconds);

private:
    static int OnSignal(sd_bus_message* signal, void* self, sd_bus_error*);
    void Show(const Alarm& alarm);
    void Withdraw();

    SessionBus& _bus;
    const AlarmStore& _store;
    const std::filesystem::path _icon;
    std::optional<Alarm> _showing;
    // The service that shows the notification, and the notification's number there.
    std::string _service;
    uint32_t _number = 0;
    bool _isClicked = false;
    bool _isClosed = false;
};
