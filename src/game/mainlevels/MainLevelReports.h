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

    // isReopen has to be passed in, because the level has already been marked as opened.
    void OnStart(const LevelInfo& level, bool isReopen);
    // Call it after the last word, when the player is already on the next level.
    void OnProgressSaved(const LevelInfo& level, const CompleteGameInfo& info);

private:
    const PlayerSettings& _player;
    MainLevelPlayerSettings& _settings;
    const PlayerProgressSettings& _progress;
    const DailySessionCounterService& _sessions;
    AdRevenueService& _adRevenue;
    AppAnalytics& _analytics;
    BiAnalyticsHelper& _biHelper;
};
