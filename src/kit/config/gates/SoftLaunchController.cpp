#include "kit/config/gates/SoftLaunchController.h"

#include "game/analytics/AppAnalytics.h"
#include "services/cloud/client/CloudConnection.h"

SoftLaunchController::SoftLaunchController(
    SoftLaunchRemoteConfig& config, AppAnalytics& analytics, CloudConnection& cloud,
    std::vector<ISoftLaunchMechanicResolver*> resolvers)
    : _analytics(analytics),
      _hasOtherPlayers(cloud.HasOtherPlayers())
{
    for (ISoftLaunchMechanicResolver* resolver : resolvers)
        if (!_mechanicResolvers.emplace(resolver->MechanicType(), resolver).second)
            throw ArgumentError("two resolvers of " + EnumName(resolver->MechanicType()));
    config.SubscribeAndApply(this, &SoftLaunchController::SetupConfig);
}

bool SoftLaunchController::IsUnlocked(SoftLaunchMechanicType type) const
{
    using enum SoftLaunchMechanicType;
    if (!_hasOtherPlayers && (type == Teams || type == Tournament || type == Leaderboard))
        return false;
    const auto found = _config.Mechanics.find(type);
    return found != _config.Mechanics.end() && found->second;
}

void SoftLaunchController::SetupConfig(
    const SoftLaunchMechanicConfigModel& config, const std::optional<JsonConfigVersion>& version)
{
    if (_isInitialized || version <= _configVersion)
        return;
    _config = config;
    _configVersion = version;
    for (const auto& [type, resolver] : _mechanicResolvers)
        resolver->Initialize(IsUnlocked(type));
    if (_debugAwaitChangeConfigVersion)
        _analytics.TrackSLConfigArrivalDebugEvent();
}

void SoftLaunchController::OnLoaded()
{
    for (const auto& [type, resolver] : _mechanicResolvers)
    {
        const bool isEnabled = IsUnlocked(type);
        if (isEnabled)
            resolver->EnableMechanic();
        else
            resolver->DisableMechanic();
        MechanicStatusChangedEvent(type, isEnabled);
    }
    _isInitialized = true;
}
