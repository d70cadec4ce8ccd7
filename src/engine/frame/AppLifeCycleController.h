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

// Notifies its subscribers when the game gains or loses the focus, pauses, resumes or quits. Subscribers may be added
// or removed during a notification; a removed one is not called any more.
class AppLifeCycleController : public Object
{
public:
    void AddLifeCycleItem(ILifeCycleSubscriber& subscriber);
    void RemoveLifeCycleItem(ILifeCycleSubscriber& subscriber);

    // Called by App, but only for changes: there is no call at the start.
    void NotifyFocus(bool hasFocus);
    void NotifyPause(bool isPaused);
    void NotifyQuit();

private:
    template <class Function>
    void NotifyAll(Function function);

    std::vector<ILifeCycleSubscriber*> _subscribers;
};
