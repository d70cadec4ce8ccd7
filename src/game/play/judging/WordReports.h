#pragma once

#include "base/objects/Object.h"
#include "game/levels/GameType.h"
#include "game/play/judging/WordJudge.h"

class AppAnalytics;
class BiAnalyticsHelper;
class BiWordInstantTracker;
class BiWordsSelectedTracker;
class INotificationsManager;
class PlayerSettings;

// Reports the words of a level, what the player did in it, and its end.
class WordReports : public Object
{
public:
    WordReports(
        const PlayerSettings& player, AppAnalytics& analytics, BiAnalyticsHelper& biHelper,
        BiWordsSelectedTracker& selected, BiWordInstantTracker& instant, INotificationsManager& notifications)
        : _player(player),
          _analytics(analytics),
          _biHelper(biHelper),
          _selected(selected),
          _instant(instant),
          _notifications(notifications)
    {
    }

    // Levels without an id are not tracked.
    void OnLevelStart(const LevelInfo& level);
    void SetPaused(const LevelInfo& level, bool isPaused);
    void OnLevelLeave();
    // Needed only for a level that had no word left to find when it started.
    void OnLevelComplete(const LevelInfo& level);

    // Call it when the level has been changed and saved. word is the text as it was chosen. The last word is followed
    // by the report of the completed level.
    void OnWordJudged(const LevelInfo& level, GameType type, const std::string& word, const WordVerdict& verdict);

private:
    const PlayerSettings& _player;
    AppAnalytics& _analytics;
    BiAnalyticsHelper& _biHelper;
    BiWordsSelectedTracker& _selected;
    BiWordInstantTracker& _instant;
    INotificationsManager& _notifications;
    // From the start of a level until it is left or completed; only then may a return to the game start its clock.
    bool _isTracking = false;
};
