#pragma once

#include "game/analytics/revenue/RevenueLevelsInterbalsDataHandler.h"

class AppAnalytics;
class Device;
class PlayerSettings;

// Tells the attribution and the cloud's analytics what advertisements have earned in certain spans of levels. The
// intervals are saved, and only those of a higher version take their place.
class AdRevenueLevelsIntervals : public Object
{
public:
    AdRevenueLevelsIntervals(
        RevenueLevelsIntervalsRemoteConfig& config, RevenuePlayerSettings& settings, const PlayerSettings& player,
        AppAnalytics& analytics, const Device& device);

    // It counts for the level that the player has reached.
    void AggregateRevenue(double revenue);
    // This level has just been completed.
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
