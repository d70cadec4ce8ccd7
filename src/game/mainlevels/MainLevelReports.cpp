#include "game/mainlevels/MainLevelReports.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/LevelStateType.h"
#include "game/analytics/revenue/AdRevenueService.h"
#include "game/levels/LevelInfo.h"
#include "game/mainlevels/MainLevelPlayerSettings.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/player/PlayerSettings.h"

void MainLevelReports::OnStart(const LevelInfo& level, bool isReopen)
{
    if (level.IsScoringLevel)
    {
        _analytics.TrackProgressionStart(level.PackId, level.LevelInPackId);
        _analytics.TrackLevelInfoLevelState(
            _player.LocaleName, level, isReopen ? LevelStateType::Reopen : LevelStateType::Start);
    }
    _biHelper.LastStartedLevelId = std::max<int>(_player.TotalLevelId, level.TotalLevelId);
    _biHelper.SendLevelStarted(level);
}

void MainLevelReports::OnProgressSaved(const LevelInfo& level, const CompleteGameInfo& info)
{
    if (info.IsPackComplete)
        _analytics.TrackPackComplete(level.PackId, _sessions.GetTotalPlaingTimeSec());
    // The player is already on the next level, hence the - 1.
    _adRevenue.OnLevelComplete(_player.TotalLevelId - 1);
    if (level.IsScoringLevel)
    {
        _analytics.TrackProgressionComplete(
            level.PackId, level.LevelInPackId, _player.TotalLevelId, _player.TotalLevelId, _settings.PlayingLevelTime,
            _sessions.GetTotalPlaingTimeSec());
        _settings.PlayingLevelTime = 0;
    }
    _analytics.TrackRatingProperty(_progress.RatingScore);
}
