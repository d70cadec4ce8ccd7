#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/ContainerItemType.h"

// The rules of teams.
struct TeamsConfig
{
    int MaxTeamLevel = 0;
    float HelpRequestRestTimeMin = 0;
    int TeammateMaxExcludeCount = 0;
    float TeamHideTimeAfterExcludeDays = 0;
    float HelpRequestLifetimeHours = 0;
    int ChatMessagesMaxCount = 0;
    int MaxMembersCount = 0;
    ContainerItemType HelpRequestItemType = ContainerItemType::Coins;
    int HelpRequestItemCount = 0;
    int HelpCoinsCount = 0;
    int CreatingTeamPrice = 0;

    void Check() const
    {
        RefuseIf(MaxMembersCount < 1, "teams have no room for members");
        RefuseIf(HelpRequestItemCount < 1, "a request for help asks for nothing");
        RefuseIf(HelpCoinsCount < 0 || CreatingTeamPrice < 0, "coins are below 0");
    }

    void Fields(Archive& a)
    {
        a("max_team_level", MaxTeamLevel);
        a("help_request_reset_time_min", HelpRequestRestTimeMin);
        a("teammate_max_exclud_count", TeammateMaxExcludeCount);
        a("team_hide_time_after_exclud_days", TeamHideTimeAfterExcludeDays);
        a("help_request_lifetime_hours", HelpRequestLifetimeHours);
        a("chat_messages_max_count", ChatMessagesMaxCount);
        a("max_members_count", MaxMembersCount);
        a("help_request_item_type", HelpRequestItemType);
        a("help_request_item_count", HelpRequestItemCount);
        a("help_coins_count", HelpCoinsCount);
        a("creating_team_price", CreatingTeamPrice);
    }
};

class TeamsRemoteConfig : public JsonConfig<TeamsConfig>
{
public:
    TeamsRemoteConfig() : JsonConfig("teams_config") {}
};
