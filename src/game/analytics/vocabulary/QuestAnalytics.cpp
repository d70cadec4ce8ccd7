#include "game/analytics/AppAnalytics.h"

#include "game/analytics/AnalyticsValue.h"
#include "game/quests/QuestData.h"

void AppAnalytics::TrackQuestCompleteEvent(const QuestData& quest, int step)
{
    TrackEvent("quest_complete", {{EnumName(quest.QuestType), AnalyticsMap{{quest.QuestId, step}}}});
}

void AppAnalytics::TrackQuestCompleteEvent(const QuestData& quest, bool isComplete)
{
    TrackEvent("quest_complete", {{EnumName(quest.QuestType), AnalyticsMap{{quest.QuestId, isComplete}}}});
}
