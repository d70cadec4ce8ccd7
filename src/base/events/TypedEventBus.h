#pragma once

#include "base/container/TypeId.h"
#include "base/events/Callback.h"
#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <deque>
#include <map>
#include <memory>
#include <vector>

// The listening side of an event bus. Each event type has its own listeners; those of its base types are not called.
//
//     stream.SubscribeTo<Loaded>(this, &Reports::OnLoaded);
class TypedEventStream : public Object
{
public:
    // Listeners with a higher priority are called first, equal ones in the order in which they subscribed.
    template <class T>
    void SubscribeTo(Callback<T> listener, float priority = 0)
    {
        auto& subscribers = SubscribersOf<T>();
        std::erase_if(subscribers, [](const Subscriber<T>& other) { return !other.Listener; });
        const auto isLower = [&](const Subscriber<T>& other) { return other.Priority < priority; };
        const auto place = std::find_if(subscribers.begin(), subscribers.end(), isLower);
        subscribers.insert(place, {std::move(listener), priority});
    }

    template <class T, class Owner, class Function>
    void SubscribeTo(Owner* owner, Function function, float priority = 0)
    {
        SubscribeTo<T>(Callback<T>(owner, std::move(function)), priority);
    }

    template <class T, class Owner, class Function>
    void UnsubscribeFrom(Owner* owner, Function method)
    {
        const Callback<T> listener(owner, method);
        std::erase_if(SubscribersOf<T>(), [&](const Subscriber<T>& other) { return other.Listener.IsSame(listener); });
    }

protected:
    template <class T>
    struct Subscriber
    {
        Callback<T> Listener;
        float Priority = 0;
    };

    template <class T>
    std::vector<Subscriber<T>>& SubscribersOf()
    {
        std::shared_ptr<void>& list = _subscribers[TypeIdOf<T>()];
        if (!list)
            list = std::make_shared<std::vector<Subscriber<T>>>();
        return *static_cast<std::vector<Subscriber<T>>*>(list.get());
    }

    std::map<TypeId, std::shared_ptr<void>> _subscribers;
};

// Hands events to their listeners, one event after the other. A listener that fails is logged.
class TypedEventBus : public TypedEventStream
{
public:
    // True when the event was delivered before this returns. One that is raised during a delivery is delivered after
    // it.
    template <class T>
    bool Raise(const T& event)
    {
        return Enqueue(
            [this, event]
            {
                for (const Subscriber<T>& subscriber : std::vector(SubscribersOf<T>()))
                    Guarded("event listener", [&] { subscriber.Listener(event); });
            });
    }

    // Removes all listeners; events raised later are ignored.
    void Dispose();

private:
    bool Enqueue(std::function<void()> delivery);

    std::deque<std::function<void()>> _queue;
    bool _isDelivering = false;
    bool _isDisposed = false;
};
