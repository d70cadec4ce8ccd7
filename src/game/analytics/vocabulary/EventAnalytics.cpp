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

void AppAnalytics::TrackCustomEventStartScreenClick(const std::string& clickSource)
{
    TrackEvent("event_custom_start_screen_click", clickSource, clickSource);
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

void AppAnalytics::TrackEventRegataStartScreenOpen()
{
    TrackEvent("event_regatta_start_screen_open");
}

void AppAnalytics::TrackEventRegataScreenOpen()
{
    TrackEvent("event_regatta_screen_open");
}

void AppAnalytics::TrackEventRegataFinalScreenOpen()
{
    TrackEvent("event_regatta_final_screen_open");
}

void AppAnalytics::TrackEventRegataScreenTutorialOpen()
{
    TrackEvent("event_regatta_screen_tutorial_open");
}

void AppAnalytics::TrackEventRegataGetFirstPlaceReward()
{
    TrackEvent("event_regatta_get_first_place_reward");
}

void AppAnalytics::TrackEventRegataGetAddReward(int chestNum)
{
    TrackEvent("event_regatta_get_add_reward", "num", chestNum);
}

void AppAnalytics::TrackEventRegataVictoryPlayerPlace(int placeNum)
{
    TrackEvent("event_regatta_victory_player_place", "num", placeNum);
}

void AppAnalytics::TrackEventRegataElementCollected(int collectedNum)
{
    TrackEvent("event_regatta_element_collected", "num", collectedNum);
}

void AppAnalytics::TrackDebugEventRegataBuoyCollected(int count)
{
    TrackEvent("DB_regatta_buoy_collected", "count", count);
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

void AppAnalytics::TrackEventKnowledgeStartScreenClick(const std::string& parameter)
{
    TrackEvent("event_knowledge_start_screen_click", "state", parameter);
}

void AppAnalytics::TrackEventKnowledgePointCollect(int score)
{
    TrackEvent("event_knowledge_point_collect", "value", score);
}

void AppAnalytics::TrackEventKnowledgeStepComplete(int stepId)
{
    TrackEvent("event_knowledge_step_complete", "step_id", stepId);
}

void AppAnalytics::TrackEventKnowledgeAllStepComplete()
{
    TrackEvent("event_knowledge_all_step_complete");
}

void AppAnalytics::TrackEventKnowledgeNewRecord(int newHighScore)
{
    TrackEvent("event_knowledge_new_record", "value", newHighScore);
}

void AppAnalytics::TrackEventKnowledgeFinalScreenOpen()
{
    TrackEvent("event_knowledge_final_screen_open");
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
