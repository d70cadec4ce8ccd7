#pragma once

#include <string_view>

// Constants that several rooms share. One that serves a single room belongs in that room.
namespace Consts
{
// The scripts that came with the game.
constexpr std::string_view MainResourcesSelectScriptPath = "Lua/LevelSelect/main_select_script.lua";
constexpr std::string_view DailyResourcesSelectScriptPath = "Lua/LevelSelect/daily_select_script.lua";
constexpr std::string_view CrosswordResourcesSelectScriptPath = "Lua/LevelSelect/crossword_select_script.lua";
constexpr std::string_view MainResourcesPostProcessScriptPath = "Lua/LevelSelect/main_post_process_script.lua";
constexpr std::string_view DailyResourcesPostProcessScriptPath = "Lua/LevelSelect/daily_post_process_script.lua";
constexpr std::string_view CrosswordResourcesPostProcessScriptPath =
    "Lua/LevelSelect/crossword_post_process_script.lua";
constexpr std::string_view NotificationResourcesScriptPath = "Lua/NotificationSelect/notification_select_script.lua";

// Tags that name the area of a log message. They are its first value.
constexpr std::string_view RCTag = "[RemoteConfigService]";
constexpr std::string_view GDPRTag = "[GDPR]";
constexpr std::string_view IAPTag = "[IAP]";
constexpr std::string_view AdsTag = "[Ads]";
constexpr std::string_view PromotionsTag = "[Promotions]";

// Nothing reads these, so a change has no effect.
constexpr int MaxBotsCount = 10;
constexpr int ProgressArcMaxFriendsCount = 30;
constexpr int InstantSaleDelayHours = 24;
constexpr int FirstSaleDelayHours = 24;
constexpr int SaleDelayHours = 24;
constexpr std::string_view GameId = "7c1f3e52-9a4d-4b86-8d20-5e6b1a90c4f7";
constexpr std::string_view DebugTag = "[Debug]";
constexpr std::string_view AppBootstrapTag = "[AppBootstrap]";
constexpr std::string_view LoadTestTag = "[LoadTag]";
constexpr std::string_view InputControllerTag = "[InputController]";
constexpr std::string_view EventScheduleTag = "[EventSchedule]";
}
