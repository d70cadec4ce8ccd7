#pragma once

#include "base/log/ExceptionLog.h"
#include "engine/nodes/Component.h"

// What the parts of a screen hear of it.
class IRouterStartListener
{
public:
    virtual ~IRouterStartListener() = default;
    // Once, when the game starts.
    virtual void OnRouterStart() = 0;
};

class IRouterSetupListener
{
public:
    virtual ~IRouterSetupListener() = default;
    // Each time before the screen is shown.
    virtual void OnSetup() = 0;
};

class IRouterResetListener
{
public:
    virtual ~IRouterResetListener() = default;
    // Each time after the screen has gone.
    virtual void OnReset() = 0;
};

class IRouterBackListener
{
public:
    virtual ~IRouterBackListener() = default;
    virtual void OnBack() = 0;
};

// Knows the listeners of a screen, in the order of the tree.
class RouterObjectsManager : public Component
{
public:
    // Takes everything that is below the node now. Called where the screen is built: what is added later, such as the
    // contents of tabs, hears from somebody else.
    void UpdateListeners();

    void InvokeStartEvent() { Call(_startListeners, &IRouterStartListener::OnRouterStart); }
    void InvokeSetupEvent() { Call(_setupListeners, &IRouterSetupListener::OnSetup); }
    void InvokeResetEvent() { Call(_resetListeners, &IRouterResetListener::OnReset); }
    void InvokeBackListeners() { Call(_backListeners, &IRouterBackListener::OnBack); }

private:
    template <class T>
    using Listeners = std::vector<Ref<T>>;

    template <class T>
    void Collect(Listeners<T>& listeners)
    {
        const auto found = GetNode().FindAllBelow<T>();
        listeners.assign(found.begin(), found.end());
    }

    template <class T>
    static void Call(const Listeners<T>& listeners, void (T::*method)())
    {
        for (const auto& listener : listeners)
            if (T* target = listener.Get())
                Guarded(TypeName<T>(), [&] { (target->*method)(); });
    }

    Listeners<IRouterStartListener> _startListeners;
    Listeners<IRouterSetupListener> _setupListeners;
    Listeners<IRouterResetListener> _resetListeners;
    Listeners<IRouterBackListener> _backListeners;
};
