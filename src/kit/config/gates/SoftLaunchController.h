#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"
#include "kit/config/gates/SoftLaunchRemoteConfig.h"
#include "kit/config/IRemoteConfigOnLoadedListener.h"

class AppAnalytics;
class CloudConnection;

// Decides which mechanics are on. New documents take effect until the main menu stops waiting for the remote
// configuration; after that nothing changes until the next start.
class SoftLaunchController : public Object, public IRemoteConfigOnLoadedListener
{
public:
    // Throws if a mechanic has two resolvers.
    SoftLaunchController(
        SoftLaunchRemoteConfig& config, AppAnalytics& analytics, CloudConnection& cloud,
        std::vector<ISoftLaunchMechanicResolver*> resolvers);

    // Without a server, mechanics that need other players are always off: the document may be a copy from an earlier
    // start with a server.
    bool IsUnlocked(SoftLaunchMechanicType type) const;
    // Raised by OnLoaded for every mechanic that has a resolver, with whether it is on.
    Event<SoftLaunchMechanicType, bool> MechanicStatusChangedEvent;

    // Starts and stops the mechanics, once in a run.
    void OnLoaded() override;
    // A new document that arrives between this call and OnLoaded is reported as late.
    void DebugOnNavBarInitialized() { _debugAwaitChangeConfigVersion = true; }

private:
    void SetupConfig(const SoftLaunchMechanicConfigModel& config, const std::optional<JsonConfigVersion>& version);

    AppAnalytics& _analytics;
    const bool _hasOtherPlayers;
    std::map<SoftLaunchMechanicType, ISoftLaunchMechanicResolver*> _mechanicResolvers;
    SoftLaunchMechanicConfigModel _config;
    std::optional<JsonConfigVersion> _configVersion;
    bool _isInitialized = false;
    bool _debugAwaitChangeConfigVersion = false;
};
