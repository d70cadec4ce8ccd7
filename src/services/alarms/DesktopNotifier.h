#pragma once

#include "services/alarms/AlarmStore.h"
#include "services/alarms/SessionBus.h"

// Keeps the desktop's notification as the store has it, and writes there what the player does with it.
class DesktopNotifier
{
public:
    DesktopNotifier(SessionBus& bus, const AlarmStore& store, std::filesystem::path resources);
    // Nobody would hear a later click, so the notification goes, too.
    ~DesktopNotifier() { Withdraw(); }
    DesktopNotifier(const DesktopNotifier&) = delete;

    bool HasService();
    bool IsShowing() const { return _showing.has_value(); }

    // Shows what has become due, and withdraws what the game has hidden.
    void Update(bool showsDue = true);
    // True when the player has clicked meanwhile.
    bool WaitForClick(int milliseconds);

private:
    static int OnSignal(sd_bus_message* signal, void* self, sd_bus_error*);
    void Show(const Alarm& alarm);
    void Withdraw();

    SessionBus& _bus;
    const AlarmStore& _store;
    const std::filesystem::path _icon;
    std::optional<Alarm> _showing;
    // Who shows it, and under which number.
    std::string _service;
    uint32_t _number = 0;
    bool _isClicked = false;
    bool _isClosed = false;
};
