#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "game/daily/DailyLevelOpenState.h"
#include "game/daily/DailyMechanicType.h"
#include "game/hints/HintPaymentType.h"
#include "game/hints/HintTypeConverter.h"
#include "kit/time/MyDtTime.h"

namespace
{
const char* OpenPlaceName(RuvuvovodOpenPlace place)
{
    static const std::map<RuvuvovodOpenPlace, const char*> names{
        {RuvuvovodOpenPlace::VictoryScreen, "ruvuvovod_victory_screen"},
        {RuvuvovodOpenPlace::MainMenu, "main_menu"},
        {RuvuvovodOpenPlace::DailyGameScreen, "ruvuvovod_game_screen"},
        {RuvuvovodOpenPlace::MonthlyCollectionsScreen, "monthly_collection_screen"},
        {RuvuvovodOpenPlace::CollectableItem, "collectable_monthly_item"},
        {RuvuvovodOpenPlace::RuvuvovodTutorial, "ruvuvovod_tutorial"}};
    return names.at(place);
}

const char* OpenStateName(DailyLevelOpenState state)
{
    if (state == DailyLevelOpenState::Free)
        return "new";
    return state == DailyLevelOpenState::Coins ? "reopen" : "not_started";
}

// The month of the level is named only when it is not the current one.
AnalyticsMap MonthParameter(DateTime selectedDate, DateTime today)
{
    const std::string current = Format("{0:MM,yyyy}", today);
    const std::string selected = Format("{0:MM,yyyy}", selectedDate);
    return {{"current", current}, {"old", selected == current ? AnalyticsValue() : selected}};
}
}

void AppAnalytics::TrackRuvuvovodOpenScreen(const std::string& eventName, RuvuvovodOpenPlace place)
{
    Guard([&] { TrackEvent(eventName, "open_place", OpenPlaceName(place)); });
}

void AppAnalytics::TrackRuvuvovodTutorialOpen(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_tutorial_open", place);
}

void AppAnalytics::TrackRuvuvovodGameScreen(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_game_screen_open", place);
}

void AppAnalytics::TrackRuvuvovodVictoryScreenOpen(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_victory_screen_open", place);
}

void AppAnalytics::TrackRuvuvovodCollectionsDialogOpen(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_collection_screen_open", place);
}

void AppAnalytics::TrackRuvuvovodCollectionUpdateDialogOpenEvent(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_reset_monthly_collection_screen_open", place);
}

void AppAnalytics::TrackRuvuvovodAllCollectionCompleteDialogOpen(RuvuvovodOpenPlace place)
{
    TrackRuvuvovodOpenScreen("ruvuvovod_all_collection_complete_screen_open", place);
}

void AppAnalytics::TrackMonthlyCollectionsScreenOpen(
    RuvuvovodOpenPlace place, bool isMonthItemsCollected, bool isAllCollectionsCollected)
{
    const char* month = isMonthItemsCollected ? "monthly_collection_completed" : "monthly_collection_not_completed";
    const char* status = isAllCollectionsCollected ? "all_collection_complete" : month;
    Guard(
        [&]
        {
            TrackEvent(
                "ruvuvovod_monthly_collection_screen_open", {{"open_place", OpenPlaceName(place)}, {"status", status}});
        });
}

void AppAnalytics::TrackClickRuvuvovodCollectScreen(DailyLevelOpenState openState)
{
    TrackEvent("click_ruvuvovod_collect_screen", "status", OpenStateName(openState));
}

void AppAnalytics::TrackClickRuvuvovodCollectionButton(bool isMonthItemsCollected, bool isAllCollectionsCollected)
{
    const char* month = isMonthItemsCollected ? "after_monthly_collction_screen" : "collect_screen";
    TrackEvent(
        "click_ruvuvovod_collection_button", "place", isAllCollectionsCollected ? "all_collection_screen" : month);
}

void AppAnalytics::TrackClickRuvuvovodCollectionScreen(bool isOpened, bool hasNotification)
{
    const char* opened = hasNotification ? "open_and_notice" : "open";
    TrackEvent("click_ruvuvovod_element_collection_screen", "status", isOpened ? opened : "blocked");
}

void AppAnalytics::TrackClickRuvuvovodStartScreen(bool isEnable, bool isDailyLevelAvailable)
{
    const char* enabled = isDailyLevelAvailable ? "available" : "passed";
    TrackEvent("click_ruvuvovod_start_screen", "status", isEnable ? enabled : "blocked");
}

void AppAnalytics::TrackRuvuvovodLevelHintUsed(HintType hintType)
{
    TrackPropertyCounter("ruvuvovod_level_hint_use");
    Guard([&] { TrackEvent("ruvuvovod_level_hint_use", "type", HintTypeConverter::MapToOldName(hintType)); });
}

void AppAnalytics::TrackRuvuvovodLevelComplete(
    int fishCount, int starsBefore, int starsCollected, const DateTime& selectedDate, DailyLevelOpenState openState)
{
    TrackRuvuvovodLevelFishCollect(fishCount);
    TrackRuvuvovodLevelStarsCollect(starsCollected);
    TrackRuvuvovodTotalStarsCollected(std::max(0, starsCollected - starsBefore));
    TrackRuvuvovodLevelComplete(selectedDate, openState);
}

void AppAnalytics::TrackRuvuvovodLevelComplete(const DateTime& selectedDate, DailyLevelOpenState openState)
{
    Guard(
        [&]
        {
            const AnalyticsMap month = MonthParameter(selectedDate, Services().Get<MyDtTime>().Now());
            TrackEvent("ruvuvovod_level_complete", {{"status", OpenStateName(openState)}, {"month", month}});
        });
}

void AppAnalytics::RuvuvovodChestOpen(bool hasCollectionItem, const DateTime& selectedDate, int chestTier)
{
    Guard(
        [&]
        {
            const char* type = hasCollectionItem ? "with_collection_element" : "without_collection_element";
            const AnalyticsMap month = MonthParameter(selectedDate, Services().Get<MyDtTime>().Now());
            TrackEvent("ruvuvovod_chest_open", {{"type", type}, {"month", month}, {"chest_tier", chestTier}});
        });
}

void AppAnalytics::TrackDailyMechanicEventActivationProperty(DailyMechanicType type)
{
    if (type == DailyMechanicType::StarDay)
        TrackPropertyCounter("event_activation_star_day");
}

void AppAnalytics::TrackDailyMechanicTutorialOpenEvent(DailyMechanicType type, int fullLevelId)
{
    TrackEvent("event_tutorial_open", EnumName(type), fullLevelId);
}

void AppAnalytics::TrackDailyMechanicClickMenuViewEvent(DailyMechanicType type)
{
    TrackEvent("click_event_strat_screen_icon", "event_type", EnumName(type));
}

void AppAnalytics::TrackDailyMechanicElementsCollectEvent(DailyMechanicType type, int collectCount)
{
    TrackEvent("event_element_collect", EnumName(type), collectCount);
}

void AppAnalytics::TracDailyMechanicStarDayUseEvent(HintPaymentType paymentType, int fullLevelId)
{
    TrackEvent("use_sea_star_hint", EnumName(paymentType), fullLevelId);
}
