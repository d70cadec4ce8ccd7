#include "game/analytics/AppAnalytics.h"

void AppAnalytics::TrackTeamsStartScreenClick(int levelId)
{
    TrackEvent("teams_start_screen_click", "level_id", levelId);
}

void AppAnalytics::TrackTeamsTutorialOpen()
{
    TrackEvent("teams_tutorial_open");
}

void AppAnalytics::TrackTeamsNoConnectDialogOpen()
{
    TrackEvent("teams_no_connect_dialog_open");
}

void AppAnalytics::TrackTeamsNoDataDialogOpen()
{
    TrackEvent("teams_no_data_dialog_open");
}

void AppAnalytics::TrackTeamsNoDataDialogSaveClick()
{
    TrackEvent("teams_no_data_dialog_save_click");
}

void AppAnalytics::TrackTeamsScreenOpen()
{
    TrackEvent("teams_screen_open");
}

void AppAnalytics::TrackTeamsDialogTabChange(const std::string& tabType)
{
    TrackEvent("teams_dialog_tab_change", "tab_type", tabType);
}

void AppAnalytics::TrackTeamsTutorialDialogOpen()
{
    TrackEvent("teams_tutorial_dialog_open");
}

void AppAnalytics::TrackTeamsInfoDialogOpen()
{
    TrackEvent("teams_info_dialog_open");
}

void AppAnalytics::TrackTeamsEmblemCreateDialogOpen()
{
    TrackEvent("teams_emblem_create_dialog_open");
}

void AppAnalytics::TrackTeamsEditDialogOpen()
{
    TrackEvent("teams_edit_dialog_open");
}

void AppAnalytics::TrackTeamsEditCurrentTeam()
{
    TrackEvent("teams_edit_current_team");
}

void AppAnalytics::TrackTeamsLeftDialogOpen()
{
    TrackEvent("teams_left_dialog_open");
}

void AppAnalytics::TrackTeamsChangeDialogOpen()
{
    TrackEvent("teams_change_dialog_open");
}

void AppAnalytics::TrackTeamsChangeCurrentTeam()
{
    TrackEvent("teams_change_current_team");
}

void AppAnalytics::TrackTeamsUserExcludeDialogOpen()
{
    TrackEvent("teams_user_exclude_dialog_open");
}

void AppAnalytics::TrackTeamsExcludeUser()
{
    TrackEvent("teams_exlude_user");
}

void AppAnalytics::TrackTeamsLeftCurrentTeam()
{
    TrackEvent("teams_left_current_team");
}

void AppAnalytics::TrackTeamsLeaderChange()
{
    TrackEvent("teams_leader_change");
}

void AppAnalytics::TrackTeamsChatSystemMessage(const std::string& type)
{
    TrackEvent("teams_chat_system_message", "type", type);
}

void AppAnalytics::TrackTeamsSendMessage(bool isSuccess)
{
    TrackEvent("teams_send_message", "state", isSuccess ? "success" : "failed");
}

void AppAnalytics::TrackTeamsHelpRequest(bool isSuccess)
{
    TrackEvent("teams_help_request", "state", isSuccess ? "success" : "failed");
}

void AppAnalytics::TrackTeamsHelpRequestGetHint(bool isSuccess)
{
    TrackEvent("teams_help_request_get_hint", "state", isSuccess ? "success" : "failed");
}

void AppAnalytics::TrackTeamsHelpWithARequest()
{
    TrackEvent("teams_help_with_a_request");
}
