#include "game/levels/selection/LevelSelectServices.h"

#include "kit/application/Consts.h"

MainLevelSelectService::MainLevelSelectService(
    CommonLevelsDatabase& levels, MainLevelResolveContext& context, ScriptServices& services,
    GlobalEventManager& events)
    : LevelSelectService(
          {"MainLevelSelectService", "select_main_level_lua_script", Consts::MainResourcesSelectScriptPath,
           "getNextLevelId"},
          context, levels, services, events)
{
}

DailyLevelSelectService::DailyLevelSelectService(
    CommonLevelsDatabase& levels, DailyLevelResolveContext& context, ScriptServices& services,
    GlobalEventManager& events)
    : LevelSelectService(
          {"DailyLevelSelectService", "select_daily_level_lua_script", Consts::DailyResourcesSelectScriptPath,
           "getNextLevelId"},
          context, levels, services, events)
{
}

CrosswordLevelSelectService::CrosswordLevelSelectService(
    CrosswordLevelsDatabase& levels, CrosswordLevelResolveContext& context, ScriptServices& services,
    GlobalEventManager& events)
    : LevelSelectService(
          {"CrosswordLevelSelectService", "select_crossword_level_lua_script",
           Consts::CrosswordResourcesSelectScriptPath, "getNextLevelId"},
          context, levels, services, events)
{
}
