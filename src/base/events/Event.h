#pragma once

#include "base/events/Callback.h"
#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

// Listeners that are called in the order in which they were added.
// Whoever is added or removed during a raise counts from the next one; a listener that fails is logged.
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

    // Empties the event and returns its listeners, so that those added while they are called survive.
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
    // The list that may be changed now: a copy while a raise still walks through the old one.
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
