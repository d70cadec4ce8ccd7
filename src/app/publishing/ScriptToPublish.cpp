#include "app/publishing/ScriptToPublish.h"

#include "base/container/Container.h"
#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"
#include "engine/scripts/LuaEnvironment.h"
#include "game/levels/selection/LevelSelectServices.h"
#include "game/notifications/NotificationsConfig.h"
#include "game/notifications/script/NotificationLuaSelector.h"

#include <algorithm>

namespace
{
constexpr const char* RemindersKey = "select_notification_lua_script";

void ChooseReminders(NotificationLuaSelector& script, const NotificationsConfig& reminders)
{
    script.UpdateDimensions();
    for (const int day : NamesOf(NotificationIntervalType()).Values())
        if (const auto id = script.TryGetNotificationByType(NotificationIntervalType(day));
            id && !reminders.Notifications.Contains(*id))
            throw ArgumentError("There is no " + *id + " among the reminders of local_notifications_config.");
}

void RunPublishedScript(const std::string& key, Container& services)
{
    if (key == "select_main_level_lua_script")
        services.Get<MainLevelSelectService>().ResolveNextLevel();
    else if (key == "select_daily_level_lua_script")
        services.Get<DailyLevelSelectService>().ResolveNextLevel();
    else if (key == "select_crossword_level_lua_script")
        services.Get<CrosswordLevelSelectService>().ResolveNextLevel();
    else if (key == RemindersKey)
        ChooseReminders(
            services.Get<NotificationLuaSelector>(), services.Get<NotificationsRemoteConfig>().GetConfigData());
}

// Returns the name of the function that the script lacks, or an empty text. A script for reminders needs a function for
// at least one day.
std::string MissingFunction(const std::string& key, LuaEnvironment& script)
{
    if (key == RemindersKey)
    {
        const auto isThere = [&](int day)
        { return script.HasFunction("get" + EnumName(NotificationIntervalType(day))); };
        return std::ranges::any_of(NamesOf(NotificationIntervalType()).Values(), isThere)
                   ? ""
                   : "getDay_1_0() or that of another day";
    }
    const std::string name = key.starts_with("select_") ? "getNextLevelId" : "processWords";
    return script.HasFunction(name) ? "" : name + "()";
}
}

void CheckScript(const std::string& key, const std::string& text, Container& services)
{
    const std::string refusal = "The game cannot use " + key + ": ";
    try
    {
        LuaEnvironment script(1);
        script.Run(text);
        if (const std::string function = MissingFunction(key, script); !function.empty())
            throw ArgumentError(refusal + "it lacks the function " + function + ".");
    }
    catch (const ScriptError& error)
    {
        throw ArgumentError(refusal + error.what() + ".");
    }
    ExceptionLog::Clear();
    RunPublishedScript(key, services);
    if (const auto faults = ExceptionLog::Entries(); !faults.empty())
        throw ArgumentError(refusal + faults[0] + ".");
}
