#pragma once

#include "base/container/TypeId.h"
#include "base/events/Callback.h"
#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <deque>
#include <map>
#include <memory>
#include <vector>

// The listening side of an event bus. Each type of event has listeners of its own; a base type hears nothing.
//
//     stream.SubscribeTo<Loaded>(this, &Reports::OnLoaded);
class TypedEventStream : public Object
{
public:
    // The highest priority hears first; among equals, who came first.
    template <class T>
    void SubscribeTo(Callback<T> listener, float priority = 0)
    {
        auto& subscribers = Of<T>();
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
        std::erase_if(Of<T>(), [&](const Subscriber<T>& other) { return other.Listener.IsSame(listener); });
    }

protected:
    template <class T>
    struct Subscriber
    {
        Callback<T> Listener;
        float Priority = 0;
    };

    template <class T>
    std::vector<Subscriber<T>>& Of()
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
    // True when it was delivered inside the call. What is raised during a delivery waits for the end of that one.
    template <class T>
    bool Raise(const T& event)
    {
        return Enqueue(
            [this, event]
            {
                for (const Subscriber<T>& subscriber : std::vector(Of<T>()))
                    Guarded("event listener", [&] { subscriber.Listener(event); });
            });
    }

    // Forgets all listeners and delivers nothing any more.
    void Dispose();

private:
    bool Enqueue(std::function<void()> delivery);

    std::deque<std::function<void()>> _queue;
    bool _isDelivering = false;
    bool _isDisposed = false;
};
