#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"
#include "kit/config/gates/SoftLaunchRemoteConfig.h"
#include "kit/config/IRemoteConfigOnLoadedListener.h"

class AppAnalytics;
class CloudConnection;

// Says which mechanics are on. The newest document counts until the main menu has waited long enough for it; from then
// on nothing changes until the next start.
class SoftLaunchController : public Object, public IRemoteConfigOnLoadedListener
{
public:
    // Two resolvers of one mechanic are an error.
    SoftLaunchController(
        SoftLaunchRemoteConfig& config, AppAnalytics& analytics, CloudConnection& cloud,
        std::vector<ISoftLaunchMechanicResolver*> resolvers);

    // What needs other players stays closed without a server, whatever the document says: that outlives the server.
    bool IsUnlocked(SoftLaunchMechanicType type) const;
    // Raised by OnLoaded for every mechanic that has something to start or stop.
    Event<SoftLaunchMechanicType, bool> MechanicStatusChangedEvent;

    // Starts and stops the mechanics, once in a run.
    void OnLoaded() override;
    // A document that comes from now on comes late, and is reported.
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
