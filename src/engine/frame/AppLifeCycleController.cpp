#include "engine/frame/AppLifeCycleController.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>

void AppLifeCycleController::AddLifeCycleItem(ILifeCycleSubscriber& subscriber)
{
    RemoveLifeCycleItem(subscriber);
    _subscribers.push_back(&subscriber);
}

void AppLifeCycleController::RemoveLifeCycleItem(ILifeCycleSubscriber& subscriber)
{
    std::erase(_subscribers, &subscriber);
}

template <class Function>
void AppLifeCycleController::NotifyAll(Function function)
{
    const auto notified = _subscribers;
    for (ILifeCycleSubscriber* subscriber : notified)
        if (std::find(_subscribers.begin(), _subscribers.end(), subscriber) != _subscribers.end())
            Guarded("life cycle", [&] { function(*subscriber); });
}

void AppLifeCycleController::NotifyFocus(bool hasFocus)
{
    NotifyAll([&](ILifeCycleSubscriber& subscriber) { subscriber.OnAppFocus(hasFocus); });
}

void AppLifeCycleController::NotifyPause(bool isPaused)
{
    NotifyAll([&](ILifeCycleSubscriber& subscriber) { subscriber.OnAppPause(isPaused); });
}

void AppLifeCycleController::NotifyQuit()
{
    NotifyAll([](ILifeCycleSubscriber& subscriber) { subscriber.OnAppQuit(); });
}
