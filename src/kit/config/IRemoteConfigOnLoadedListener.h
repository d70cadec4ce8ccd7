#pragma once

// Whoever waits for the remote configuration before it begins. The main menu tells them, in the order in which they are
// bound: the configuration is there, or has taken too long.
class IRemoteConfigOnLoadedListener
{
public:
    virtual ~IRemoteConfigOnLoadedListener() = default;
    virtual void OnLoaded() = 0;
};
