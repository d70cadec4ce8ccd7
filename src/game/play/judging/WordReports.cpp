#include "game/play/judging/WordReports.h"

#include "base/math/Arithmetic.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/bi/BiWordInstantTracker.h"
#include "game/analytics/bi/BiWordsSelectedTracker.h"
#include "game/analytics/LevelStateType.h"
#include "game/levels/LevelInfo.h"
#include "game/notifications/NotificationsManager.h"
#include "kit/player/PlayerSettings.h"

void WordReports::OnLevelStart(const LevelInfo& level)
{
    _isTracking = level.HasLevelIdField();
    if (!_isTracking)
        return;
    const auto data = _instant.CollectLevelData(level);
    if (level.IsReopen())
    {
        _selected.OnLevelResume(level.LevelId());
        _instant.OnLevelResume(data);
        return;
    }
    _selected.OnLevelStart(level.LevelId());
    _instant.OnLevelStart(data);
}

void WordReports::SetPaused(const LevelInfo& level, bool isPaused)
{
    if (!_isTracking)
        return;
    if (isPaused)
    {
        _selected.OnLevelPause();
        _instant.OnLevelPause();
        return;
    }
    _selected.OnLevelResume(level.LevelId());
    _instant.OnLevelResume(_instant.CollectLevelData(level));
}

void WordReports::OnLevelLeave()
{
    _isTracking = false;
    _selected.OnLevelLeave();
    _instant.OnLevelLeave();
}

void WordReports::OnLevelComplete(const LevelInfo& level)
{
    if (level.IsScoringLevel)
        _analytics.TrackLevelInfoLevelState(_player.LocaleName, level, LevelStateType::Complete);
    _biHelper.SendLevelCompleted(level);
    _isTracking = false;
    _selected.DeleteLevelDataById(level.LevelId());
    _instant.OnLevelComplete();
    _instant.DeleteLevelDataById(level.LevelId());
}

void WordReports::OnWordJudged(
    const LevelInfo& level, GameType type, const std::string& word, const WordVerdict& verdict)
{
    _analytics.TrackSelectWord(
        level.TotalLevelId, RoundToInt(level.ExtraData().PlayTime), verdict.Result, word, type, verdict.IsAfterHint,
        verdict.OpenLetters);
    switch (verdict.Result)
    {
    case SelectWordResult::Found:
        if (level.HasLevelIdField())
            _selected.OnWordFound(word);
        _instant.TrackWordSelect(word, Bi::WordSelectedMode::Main);
        // The reminders name words that are still to be found.
        _notifications.UpdateSchedule(
            {NotificationIntervalType::Day_0_0, NotificationIntervalType::Day_0_1, NotificationIntervalType::Day_0_2,
             NotificationIntervalType::Day_0_3});
        break;
    case SelectWordResult::NotFound:
        if (level.HasLevelIdField())
            _selected.WordWrong();
        _instant.TrackWordSelect(word, Bi::WordSelectedMode::Wrong);
        break;
    case SelectWordResult::ExtraWord:
        _instant.TrackWordSelect(word, Bi::WordSelectedMode::AlreadyFound);
        break;
    default:
        break;
    }
    if (!level.State.HasUnguessedWord())
        OnLevelComplete(level);
}
