#pragma once

// For services that wait for the remote configuration before they start. The navigation bar calls OnLoaded when it has
// arrived or taken too long: first on the services of the game, then on those of the scene.
class IRemoteConfigOnLoadedListener
{
public:
    virtual ~IRemoteConfigOnLoadedListener() = default;
    virtual void OnLoaded() = 0;
};
