#pragma once

#include "game/screens/router/TreeListeners.h"

// Components on a screen implement these interfaces to hear what happens to the screen.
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
    // Finds all listeners that are below the node now, while the screen is being built. What is added later, such as
    // the contents of tabs, is not called from here.
    void UpdateListeners();

    void InvokeStartEvent() { _startListeners.Call(&IRouterStartListener::OnRouterStart); }
    void InvokeSetupEvent() { _setupListeners.Call(&IRouterSetupListener::OnSetup); }
    void InvokeResetEvent() { _resetListeners.Call(&IRouterResetListener::OnReset); }
    void InvokeBackListeners() { _backListeners.Call(&IRouterBackListener::OnBack); }

private:
    TreeListeners<IRouterStartListener> _startListeners;
    TreeListeners<IRouterSetupListener> _setupListeners;
    TreeListeners<IRouterResetListener> _resetListeners;
    TreeListeners<IRouterBackListener> _backListeners;
};
