#pragma once

#include "base/log/ExceptionLog.h"
#include "engine/nodes/Component.h"

// What the parts of a page hear of it.
class INavBarStartListener
{
public:
    virtual ~INavBarStartListener() = default;
    // Once, when the tab is first there.
    virtual void OnNavBarStart() = 0;
};

class INavBarSetupListener
{
public:
    virtual ~INavBarSetupListener() = default;
    // Each time the main menu is shown, whichever page is in view.
    virtual void OnNavBarSetup() = 0;
};

class INavBarActivateListener
{
public:
    virtual ~INavBarActivateListener() = default;
    // The page has come into view.
    virtual void OnNavBarActivate() = 0;
};

class INavBarFreezeListener
{
public:
    virtual ~INavBarFreezeListener() = default;
    // The page begins to slide away, or might.
    virtual void OnNavBarFreeze() = 0;
};

class INavBarHideListener
{
public:
    virtual ~INavBarHideListener() = default;
    // Another page has come into view.
    virtual void OnNavBarHide() = 0;
};

class INavBarResetListener
{
public:
    virtual ~INavBarResetListener() = default;
    // Each time the main menu has gone.
    virtual void OnNavBarReset() = 0;
};

// Knows the listeners of a page, in the order of the tree.
class NavBarFrameRouterController : public Component
{
public:
    void UpdateListeners();

    void InvokeStartEvent() { Call(_startListeners, &INavBarStartListener::OnNavBarStart); }
    void InvokeSetupEvent() { Call(_setupListeners, &INavBarSetupListener::OnNavBarSetup); }
    void InvokeActivateEvent() { Call(_activateListeners, &INavBarActivateListener::OnNavBarActivate); }
    void InvokeFreezeEvent() { Call(_freezeListeners, &INavBarFreezeListener::OnNavBarFreeze); }
    void InvokeHideEvent() { Call(_hideListeners, &INavBarHideListener::OnNavBarHide); }
    void InvokeResetEvent() { Call(_resetListeners, &INavBarResetListener::OnNavBarReset); }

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

    Listeners<INavBarStartListener> _startListeners;
    Listeners<INavBarSetupListener> _setupListeners;
    Listeners<INavBarActivateListener> _activateListeners;
    Listeners<INavBarFreezeListener> _freezeListeners;
    Listeners<INavBarHideListener> _hideListeners;
    Listeners<INavBarResetListener> _resetListeners;
};
