#pragma once

#include "base/objects/Object.h"
#include "game/levels/GameType.h"
#include "game/play/judging/WordJudge.h"

class AppAnalytics;
class BiWordInstantTracker;
class BiWordsSelectedTracker;
class INotificationsManager;

// Reports the words of a level and what the player did in it.
class WordReports : public Object
{
public:
    WordReports(
        AppAnalytics& analytics, BiWordsSelectedTracker& selected, BiWordInstantTracker& instant,
        INotificationsManager& notifications)
        : _analytics(analytics),
          _selected(selected),
          _instant(instant),
          _notifications(notifications)
    {
    }

    // Levels without an id are not tracked.
    void OnLevelStart(const LevelInfo& level);
    void SetPaused(const LevelInfo& level, bool isPaused);
    void OnLevelLeave();
    void OnLevelComplete(const LevelInfo& level);

    // Call it when the level has been changed and saved. word is the text as it was chosen.
    void OnWordJudged(const LevelInfo& level, GameType type, const std::string& word, const WordVerdict& verdict);

private:
    AppAnalytics& _analytics;
    BiWordsSelectedTracker& _selected;
    BiWordInstantTracker& _instant;
    INotificationsManager& _notifications;
    // From the start of a level until it is left or completed; only then may a return to the game start its clock.
    bool _isTracking = false;
};
