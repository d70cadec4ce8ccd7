#include "game/analytics/AppAnalytics.h"

#include "game/analytics/AnalyticsValue.h"
#include "game/quests/QuestData.h"

void AppAnalytics::TrackQuestScreenOpenEvent()
{
    TrackEvent("quest_screen_open");
}

void AppAnalytics::TrackQuestTutorialShowEvent(bool isGameScreen)
{
    TrackEvent("quest_tutorial_show", "place", isGameScreen ? "game_screen" : "quest_window");
}

void AppAnalytics::TrackQuestCompleteEvent(const QuestData& quest, int step)
{
    TrackEvent("quest_complete", {{EnumName(quest.QuestType), AnalyticsMap{{quest.QuestId, step}}}});
}

void AppAnalytics::TrackQuestCompleteEvent(const QuestData& quest, bool isComplete)
{
    TrackEvent("quest_complete", {{EnumName(quest.QuestType), AnalyticsMap{{quest.QuestId, isComplete}}}});
}

void AppAnalytics::TrackQuestDailyCompleteProperty()
{
    TrackPropertyCounter("quest_daily_complete");
}

void AppAnalytics::TrackQuestWeeklyCompleteProperty()
{
    TrackPropertyCounter("quest_weekly_complete");
}

void AppAnalytics::TrackDailyQuestUnlockEvent()
{
    TrackEvent("quest_daily_weekly_unlock");
}

void AppAnalytics::TrackWeeklyQuestCompleted(int step)
{
    TrackEvent("weekly_quest_complete", "step", step);
}

void AppAnalytics::TrackWeeklyAllQuestCompleted()
{
    TrackEvent("weekly_all_quest_complete");
}
