#pragma once

#include "game/analytics/revenue/RevenueLevelsInterbalsDataHandler.h"

class AppAnalytics;
class Device;
class PlayerSettings;

// Reports the ad revenue of certain ranges of levels to the attribution service and the cloud's analytics. The ranges
// are saved, and are only replaced by a configuration with a higher version.
class AdRevenueLevelsIntervals : public Object
{
public:
    AdRevenueLevelsIntervals(
        RevenueLevelsIntervalsRemoteConfig& config, RevenuePlayerSettings& settings, const PlayerSettings& player,
        AppAnalytics& analytics, const Device& device);

    // Adds revenue to the level that the player has reached.
    void AggregateRevenue(double revenue);
    // Must be called when this level has been completed.
    void TrySendAnalytics(int level);

private:
    void OnConfig(const RevenueIntervals& intervals, const std::optional<JsonConfigVersion>& version);
    void Send(const RevenueIntervalsAnalyticsConfig& interval, double sum, int rangeStart, int rangeEnd);
    void TrackRevenueLevelsIntervalsEvent(
        const std::string& destination, const std::string& name, int rangeStart, int rangeEnd, double value);

    RevenuePlayerSettings& _settings;
    const PlayerSettings& _player;
    AppAnalytics& _analytics;
    const Device& _device;
    RevenueLevelsInterbalsDataHandler _levels;
    std::optional<JsonConfigVersion> _version;
    RevenueIntervals _intervals;
};
