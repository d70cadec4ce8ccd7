#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/aquarium/AquariumInfoDialogType.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/AquariumsMetaInfo.h"

namespace
{
AnalyticsMap DescribeAquarium(const std::vector<std::string>& itemIds)
{
    AnalyticsMap items;
    for (const std::string& itemId : itemIds)
        items.Set(itemId, true);
    return {{"star_collect", int(items.Count())}, {"buy_element", items}};
}
}

void AppAnalytics::TrackAquariumTutorialDialogEvent(AquariumInfoDialogType type)
{
    TrackEvent("aquarium_tutorial_screen", "dialog_type", EnumName(type));
}

void AppAnalytics::TrackAquariumsItemBoughtEvent(AquariumId id, const std::string& itemId)
{
    TrackEvent("aquarium_buy_element", EnumName(id), itemId);
}

void AppAnalytics::TrackAquariumsInfoEvent()
{
    Guard(
        [&]
        {
            const auto& settings = Services().Get<AquariumPlayerSettings>();
            AnalyticsMap unlocked;
            for (const AquariumInfo& aquarium : Services().Get<AquariumsMetaInfo>().Aquariums)
                if (int(unlocked.Count()) <= settings.CurrentAquariumIndex)
                    unlocked.Set(
                        EnumName(aquarium.AquariumId),
                        DescribeAquarium(settings.GetAquariumState(aquarium.AquariumId)));
            if (unlocked.Count() > 0)
                TrackEvent("aquarium_info", {{Locale(), unlocked}});
        });
}

void AppAnalytics::TrackAquariumClick(AquariumId id)
{
    TrackEvent(Format("aq_click_{0}", id));
}

void AppAnalytics::TrackAquariumAllAquariumsChangeClickEvent(AquariumId id)
{
    TrackEvent("aq_all_aquariums_change_click", "name", EnumName(id));
}

void AppAnalytics::TrackAquariumChestProgress(int chestId)
{
    TrackEvent("aq_chest_progress", "chest", Format("chest_{0}_complete", chestId + 1));
}

void AppAnalytics::TrackAquariumCompleteScreenClickEvent(AquariumId id)
{
    TrackEvent("aq_complete_screen_click", "name", EnumName(id));
}
