#pragma once

#include "base/objects/Object.h"
#include "game/play/finish/CompleteGameInfo.h"

class AdRevenueService;
class AppAnalytics;
class BiAnalyticsHelper;
class DailySessionCounterService;
class LevelInfo;
class MainLevelPlayerSettings;
class PlayerProgressSettings;
class PlayerSettings;

// Reports the way through the main levels.
class MainLevelReports : public Object
{
public:
    MainLevelReports(
        const PlayerSettings& player, MainLevelPlayerSettings& settings, const PlayerProgressSettings& progress,
        const DailySessionCounterService& sessions, AdRevenueService& adRevenue, AppAnalytics& analytics,
        BiAnalyticsHelper& biHelper)
        : _player(player),
          _settings(settings),
          _progress(progress),
          _sessions(sessions),
          _adRevenue(adRevenue),
          _analytics(analytics),
          _biHelper(biHelper)
    {
    }

    // The level has counted this opening already.
    void OnStart(const LevelInfo& level, bool isReopen);
    // The last word is found, and the player is on the next level.
    void OnProgress(const LevelInfo& level, const CompleteGameInfo& info);
    // The board has gone.
    void OnComplete(const LevelInfo& level);

private:
    const PlayerSettings& _player;
    MainLevelPlayerSettings& _settings;
    const PlayerProgressSettings& _progress;
    const DailySessionCounterService& _sessions;
    AdRevenueService& _adRevenue;
    AppAnalytics& _analytics;
    BiAnalyticsHelper& _biHelper;
};
