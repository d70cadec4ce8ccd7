#pragma once

#include "game/screens/router/TreeListeners.h"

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

class INavBarThawListener
{
public:
    virtual ~INavBarThawListener() = default;
    // It has sprung back, and was in view all the time.
    virtual void OnNavBarThaw() = 0;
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

    void InvokeStartEvent() { _startListeners.Call(&INavBarStartListener::OnNavBarStart); }
    void InvokeSetupEvent() { _setupListeners.Call(&INavBarSetupListener::OnNavBarSetup); }
    void InvokeActivateEvent() { _activateListeners.Call(&INavBarActivateListener::OnNavBarActivate); }
    void InvokeFreezeEvent() { _freezeListeners.Call(&INavBarFreezeListener::OnNavBarFreeze); }
    void InvokeThawEvent() { _thawListeners.Call(&INavBarThawListener::OnNavBarThaw); }
    void InvokeHideEvent() { _hideListeners.Call(&INavBarHideListener::OnNavBarHide); }
    void InvokeResetEvent() { _resetListeners.Call(&INavBarResetListener::OnNavBarReset); }

private:
    TreeListeners<INavBarStartListener> _startListeners;
    TreeListeners<INavBarSetupListener> _setupListeners;
    TreeListeners<INavBarActivateListener> _activateListeners;
    TreeListeners<INavBarFreezeListener> _freezeListeners;
    TreeListeners<INavBarThawListener> _thawListeners;
    TreeListeners<INavBarHideListener> _hideListeners;
    TreeListeners<INavBarResetListener> _resetListeners;
};
