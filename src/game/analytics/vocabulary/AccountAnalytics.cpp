#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "game/analytics/AnalyticsValue.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

void AppAnalytics::TrackSaveProgressDialogOpenEvent()
{
    TrackEvent("save_progress_dialog_open");
}

void AppAnalytics::TrackSaveProgressDialogExitClickEvent()
{
    TrackEvent("save_progress_dialog_exit_click");
}

void AppAnalytics::TrackSaveProgressDialogSaveClickEvent()
{
    TrackEvent("save_progress_dialog_save_click");
}

void AppAnalytics::TrackSaveProgressConfirmationDialogOpenEvent()
{
    TrackEvent("save_progress_confirmation_dialog_open");
}

void AppAnalytics::TrackSaveProgressConfirmationDialogEnableClickEvent()
{
    TrackEvent("save_progress_confirmation_dialog_enable_click");
}

void AppAnalytics::TrackSaveProgressConfirmationDialogDisableClickEvent()
{
    TrackEvent("save_progress_confirmation_dialog_disable_click");
}

void AppAnalytics::TrackSaveProgressConfirmationDialogExitClickEvent()
{
    TrackEvent("save_progress_confirmation_dialog_exit_click");
}

void AppAnalytics::TrackSaveProgressEnabledEvent()
{
    TrackEvent("save_progress_enabled");
}

void AppAnalytics::TrackSaveProgressDisabledEvent()
{
    TrackEvent("save_progress_disabled");
}

void AppAnalytics::TrackPlayerProfileDisableSaveClickEvent()
{
    TrackEvent("player_profile_disable_save_click");
}

void AppAnalytics::TrackSettingsRestoreProgressClickEvent()
{
    TrackEvent("settings_restore_progress_click");
}

void AppAnalytics::TrackSettingsSaveProgressClickEvent()
{
    TrackEvent("settings_save_progress_click");
}

void AppAnalytics::TrackProgressRestoreEvent(bool isGooglePlay)
{
    TrackEvent("progress_restore", "type", isGooglePlay ? "google_play" : "firestore");
}

void AppAnalytics::TrackEventProgressRestored()
{
    Guard(
        [&]
        {
            const TimeSpan sinceInstall = Services().Get<MyDtTime>().Now() - Player().InstallDateTime();
            TrackEvent("progress_restored", "type", sinceInstall.TotalDays() < 1 ? "new" : "old");
        });
}

void AppAnalytics::DBG_TrackFailedToGetLevelsPassedCounterEvent()
{
    TrackEvent("failed_to_get_level_passed_counter");
}

void AppAnalytics::TrackPlayerProfileEnableSaveClickEvent()
{
    TrackEvent("player_profile_enable_save_click");
}

void AppAnalytics::TrackGooglePlayAuthEvent(bool result)
{
    TrackEvent("google_play_auth", {{"result", result}});
}

void AppAnalytics::TrackPlayerProfileScreenOpen(const std::string& placement)
{
    TrackEvent("player_profile_screen_open", "placement", placement);
}

void AppAnalytics::TrackAvatarsDialogOpen()
{
    TrackEvent("avatars_dialog_open");
}

void AppAnalytics::TrackSelectAvatar(int avatarId)
{
    TrackEvent("select_avatar", "avatar_id", avatarId);
}

void AppAnalytics::TrackBuyAvatar(int avatarId)
{
    TrackEvent("buy_avatar", "avatar_id", avatarId);
}

void AppAnalytics::TrackEventAccountDeleteDialogOpen()
{
    TrackEvent("account_delete_dialog_open");
}

void AppAnalytics::TrackEventAccountDeleteDialogTextInput()
{
    TrackEvent("account_delete_dialog_text_input");
}

void AppAnalytics::TrackEventAccountDeleteDialogClick(bool isActive)
{
    TrackEvent("account_delete_dialog_click", "type", isActive ? "active" : "blocked");
}

void AppAnalytics::TrackEventAccountDeleteDialogClose(const std::string& buttonType)
{
    TrackEvent("account_delete_dialog_close", "button_type", buttonType);
}

void AppAnalytics::TrackEventUserAccountDelete()
{
    TrackEvent("user_account_delete");
}
