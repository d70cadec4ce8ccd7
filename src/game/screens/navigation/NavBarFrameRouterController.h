#pragma once

#include "game/screens/router/TreeListeners.h"

// Components on a page implement these interfaces to hear what happens to the page.
class INavBarStartListener
{
public:
    virtual ~INavBarStartListener() = default;
    // Once, when the tab first becomes available.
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
    // The page may slide away: a swipe has begun, or another tab was selected.
    virtual void OnNavBarFreeze() = 0;
};

class INavBarThawListener
{
public:
    virtual ~INavBarThawListener() = default;
    // The page stays in view after all, because the swipe was too short.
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
    // Each time the main menu has been hidden.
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
