#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/analytics/skill/SegmentationRemoteConfig.h"

void AppAnalytics::TrackSkillSegmentAssignedEvent(
    const std::vector<std::pair<SegmentationRange, float>>& ranges, float skillScore, SkillSegmentType segmentType,
    int level, const std::string& locale)
{
    AnalyticsMap averages;
    for (const auto& [range, average] : ranges)
        averages.Set(Format("avg_time_{0}_{1}", range.From, range.To), average);
    TrackEvent(
        "skill_segment_assigned", {{"ranges", averages},
                                   {"skill_score", skillScore},
                                   {"segment", EnumName(segmentType)},
                                   {"level_id", level},
                                   {"locale", locale}});
}

void AppAnalytics::TrackSkillSegmentProperty(SkillSegmentType segmentType)
{
    TrackProperty("skill_segment", EnumName(segmentType));
}

void AppAnalytics::TrackLevelBalanceSystemDisabledEvent(const std::string& locale, int level)
{
    Guard(
        [&]
        {
            const SkillSegmentType segment = Services().Get<SegmentationPlayerSettings>().GetSegment(locale);
            TrackEvent(
                "lbs_disabled", {{"segment", ToLower(EnumName(segment))}, {"level", level}, {"locale", Locale()}});
        });
}
