#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/events/trading/CustomEventPlayerSettings.h"
#include "game/events/trading/CustomEventTier.h"
#include "game/levels/EventMechanicType.h"
#include "game/levels/LevelInfo.h"
#include "game/placements/DialogPlacementType.h"

namespace
{
// Null for a mechanic without a report.
const char* EventMechanicReportName(EventMechanicType type)
{
    switch (type)
    {
    case EventMechanicType::StarWord:
        return "star_word_info";
    case EventMechanicType::RedStar:
        return "red_star_info";
    case EventMechanicType::Octopus:
        return "octopus_info";
    case EventMechanicType::TwoFishes:
        return "two_fishes_info";
    default:
        return nullptr;
    }
}
}

void AppAnalytics::TrackCustomEventStartScreenOpen()
{
    Guard([&] { TrackEvent("event_custom_start_screen_open", "event_id", CurrentCustomEventType()); });
}

void AppAnalytics::TrackCustomEventElementCollect(CustomEventTier tier)
{
    Guard(
        [&]
        {
            TrackEvent(
                "event_custom_element_collect",
                {{"event_id", AnalyticsMap{{CurrentCustomEventType(), EnumName(tier)}}}});
        });
}

void AppAnalytics::TrackCustomEventScreenOpen()
{
    Guard([&] { TrackEvent("event_custom_screen_open", "event_id", CurrentCustomEventType()); });
}

void AppAnalytics::TrackCustomEventFinalScreenOpen()
{
    Guard([&] { TrackEvent("event_custom_final_screen_open", "event_id", CurrentCustomEventType()); });
}

void AppAnalytics::TrackCustomEventTutorialOpen()
{
    Guard([&] { TrackEvent("event_custom_screen_tutorial_open", "event_id", CurrentCustomEventType()); });
}

void AppAnalytics::TrackCustomEventGetReward(int recipeId)
{
    Guard(
        [&]
        {
            TrackEvent(
                "event_custom_get_reward",
                {{"event_id", AnalyticsMap{{CurrentCustomEventType(), std::to_string(recipeId)}}}});
        });
}

void AppAnalytics::TrackCustomEventRecipeComplete()
{
    Guard([&] { TrackEvent("event_custom_recipe_complete", "event_id", CurrentCustomEventType()); });
}

void AppAnalytics::TrackDebugEventRegataBotProccessing(AnalyticsMap parameters)
{
    TrackEvent("DB_regatta_bots_proccessing", std::move(parameters));
}

void AppAnalytics::TrackDebugEventRegataFinalize(AnalyticsMap parameters)
{
    TrackEvent("DB_regatta_finalize", std::move(parameters));
}

void AppAnalytics::TrackDebugEventRegataDialogUpdate(AnalyticsMap parameters)
{
    TrackEvent("DB_regatta_dialog_update", std::move(parameters));
}

void AppAnalytics::TrackEventSpoilerClick(EventMechanicType mechanicType, DialogPlacementType placementType)
{
    Guard(
        [&]
        {
            TrackEvent(
                "spoiler_click", {{"spoiler_type", EnumName(mechanicType)},
                                  {"spoiler_placement", EnumName(placementType)},
                                  {"level", Level()}});
        });
}

void AppAnalytics::TrackUseEventMechanic(EventMechanicType type, const LevelInfo& level)
{
    const char* name = EventMechanicReportName(type);
    if (!name)
        return Dbg::LogWarning(Format("[{0}] Can't find event name for event mechanic {1}.", "AppAnalytics", type));
    const char* use = level.State.IsUseHintOnLevel ? "after_use_hint" : "without_use_hint";
    Guard([&] { TrackEvent(name, {{"levels", level.TotalLevelId}, {"language", Locale()}, {"use", use}}); });
}

std::string AppAnalytics::CurrentCustomEventType() const
{
    return EnumName(Services().Get<CustomEventPlayerSettings>().CurrentCustomEvent());
}
