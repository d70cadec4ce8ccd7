#pragma once

#include <memory>
#include <string>
#include <systemd/sd-bus.h>

// The message bus through which the programs of a desktop communicate. Calls block until they are answered, so never
// make them on the game's thread.
class SessionBus
{
public:
    using Answer = std::unique_ptr<sd_bus_message, sd_bus_message* (*)(sd_bus_message*)>;

    struct Peer
    {
        const char* Name;
        const char* Path;
        const char* Interface;
    };

    // Without a bus all calls fail.
    SessionBus();
    ~SessionBus() { sd_bus_close_unref(_bus); }
    SessionBus(const SessionBus&) = delete;

    // Null when it has failed.
    template <class... Arguments>
    Answer Call(const Peer& peer, const char* method, const char* types = "", Arguments... arguments)
    {
        sd_bus_message* answer = nullptr;
        if (_bus)
            sd_bus_call_method(
                _bus, peer.Name, peer.Path, peer.Interface, method, nullptr, &answer, types, arguments...);
        return {answer, sd_bus_message_unref};
    }

    // Calls the handler for each signal of the peer, during Wait.
    void Listen(const Peer& peer, sd_bus_message_handler_t handler, void* listener);
    // Returns early when a message has arrived.
    void Wait(int milliseconds);
    bool IsOpen() const { return _bus && sd_bus_is_open(_bus) > 0; }

private:
    sd_bus* _bus = nullptr;
};
