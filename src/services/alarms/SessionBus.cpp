#include "services/alarms/SessionBus.h"

#include <chrono>
#include <thread>

namespace
{
constexpr std::chrono::microseconds BusTimeout = std::chrono::seconds(3);
}

SessionBus::SessionBus()
{
    if (sd_bus_open_user(&_bus) < 0)
        return;
    sd_bus_set_method_call_timeout(_bus, BusTimeout.count());
    // Otherwise, the first call would wait for minutes if the bus does not respond.
    const auto end = std::chrono::steady_clock::now() + BusTimeout;
    while (IsOpen() && sd_bus_is_ready(_bus) <= 0 && std::chrono::steady_clock::now() < end)
        Wait(100);
    if (sd_bus_is_ready(_bus) <= 0)
        _bus = sd_bus_close_unref(_bus);
}

void SessionBus::Listen(const Peer& peer, sd_bus_message_handler_t handler, void* listener)
{
    if (_bus)
        sd_bus_match_signal(_bus, nullptr, nullptr, peer.Path, peer.Interface, nullptr, handler, listener);
}

void SessionBus::Wait(int milliseconds)
{
    if (!IsOpen())
        return std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
    if (sd_bus_process(_bus, nullptr) == 0)
        sd_bus_wait(_bus, uint64_t(milliseconds) * 1000);
    while (sd_bus_process(_bus, nullptr) > 0)
    {
    }
}
