#include "game/analytics/AppAnalytics.h"

#include "base/text/Format.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/screens/navigation/NavBarMenuElementType.h"
#include "game/screens/RouterElementType.h"

void AppAnalytics::TrackTabBarClickEvent(NavBarMenuElementType tab)
{
    TrackEvent("tab_bar_click", "frame", EnumName(tab));
}

void AppAnalytics::TrackTabBarSwipeEvent(NavBarMenuElementType tab)
{
    TrackEvent("tab_bar_swipe", "frame", EnumName(tab));
}

void AppAnalytics::TrackFrameActivateLockedEvent(NavBarMenuElementType tab)
{
    TrackEvent("frame_activate_locked", "frame", EnumName(tab));
}

void AppAnalytics::TrackChangeScreen(RouterElementType type)
{
    if (type == RouterElementType::MainMenu)
        TrackEvent("main_menu_screen");
    else if (type == RouterElementType::GameLevel)
        TrackEvent("game_screen");
}

void AppAnalytics::TrackLockedButtonClick(UnLockElementType element)
{
    TrackEvent("locked_button_click", "element", EnumName(element));
}

void AppAnalytics::TrackAppExitDialogActionEvent(const std::string& buttonName)
{
    AnalyticsMap parameters{{"close_app", buttonName.empty()}};
    if (!buttonName.empty())
        parameters.Set("return_to_app", buttonName);
    TrackEvent("app_exit_dialog_action", std::move(parameters));
}

void AppAnalytics::TrackLanguageChange(const std::string& previousLanguage, const std::string& targetLanguage)
{
    TrackEvent("settings_change_language", "language", Format("{0}-{1}", previousLanguage, targetLanguage));
}
