#pragma once

#include "base/objects/Object.h"

#include <vector>

class ILifeCycleSubscriber
{
public:
    virtual ~ILifeCycleSubscriber() = default;
    virtual void OnAppFocus(bool hasFocus) = 0;
    virtual void OnAppPause(bool isPaused) = 0;
    virtual void OnAppQuit() = 0;
};

// Tells everybody who asked when the game loses or gains the focus, pauses, goes on or quits.
// Subscribers may come and go while they are told; one that has gone is not called any more.
class AppLifeCycleController : public Object
{
public:
    void AddLifeCycleItem(ILifeCycleSubscriber& subscriber);
    void RemoveLifeCycleItem(ILifeCycleSubscriber& subscriber);

    // The frame loop reports here. It reports changes only: nothing at the start.
    void NotifyFocus(bool hasFocus);
    void NotifyPause(bool isPaused);
    void NotifyQuit();

private:
    template <class Function>
    void Tell(Function function);

    std::vector<ILifeCycleSubscriber*> _subscribers;
};
