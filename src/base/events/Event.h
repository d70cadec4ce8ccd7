#pragma once

#include "base/events/Callback.h"
#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

// Calls its listeners in the order in which they were added; one that throws is logged. Adding or removing listeners
// while the event is being raised takes effect from the next raise.
template <class... Args>
class Event
{
public:
    using Listener = Callback<Args...>;

    void Add(Listener listener) { Writable().push_back(std::move(listener)); }

    template <class Owner, class Function>
    void Add(Owner* owner, Function function)
    {
        Add(Listener(owner, std::move(function)));
    }

    // Removes one subscription of this method; an absent one is harmless.
    template <class Owner, class Function>
    void Remove(Owner* owner, Function function)
    {
        const Listener listener(owner, function);
        const auto isSame = [&](const Listener& other) { return other.IsSame(listener); };
        if (!_listeners || std::none_of(_listeners->begin(), _listeners->end(), isSame))
            return;
        auto& listeners = Writable();
        listeners.erase(std::find_if(listeners.begin(), listeners.end(), isSame));
    }

    void RemoveAll(const Object* owner)
    {
        if (_listeners)
            std::erase_if(Writable(), [&](const Listener& listener) { return listener.IsOwnedBy(owner); });
    }

    void Clear() { _listeners.reset(); }
    bool IsEmpty() const { return !_listeners || _listeners->empty(); }

    // Removes and returns all listeners. Listeners that are added while the caller calls these ones are kept.
    std::vector<Listener> TakeAll()
    {
        const auto taken = std::exchange(_listeners, nullptr);
        return taken ? *taken : std::vector<Listener>();
    }

    void operator()(const Args&... values) const
    {
        if (!_listeners)
            return;
        const auto listeners = _listeners;
        for (const Listener& listener : *listeners)
            Guarded("event listener", [&] { listener(values...); });
    }

private:
    // The list to modify. This is a copy while the event is being raised, because that still iterates over the old one.
    std::vector<Listener>& Writable()
    {
        if (!_listeners)
            _listeners = std::make_shared<std::vector<Listener>>();
        else if (_listeners.use_count() > 1)
            _listeners = std::make_shared<std::vector<Listener>>(*_listeners);
        std::erase_if(*_listeners, [](const Listener& listener) { return !listener; });
        return *_listeners;
    }

    std::shared_ptr<std::vector<Listener>> _listeners;
};
