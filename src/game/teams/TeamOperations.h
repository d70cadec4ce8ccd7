#pragma once

#include "game/teams/TeamDocument.h"
#include "game/teams/TeamsRemoteConfig.h"

// Why something was not done.
ENUM(
    TeamFailure, None, NoConnection, NoTeam, NameTaken, BadName, NotEnoughCoins, Private, LevelTooLow, Full, NotAllowed)

// Who changes a team, and when.
struct TeamActor
{
    std::string Id;
    // His entry in the team as it is now.
    TeamMember Member;
    int Level = 0;
    DateTime Now;
    TeamsConfig Config;
    // For the entries that he adds to the chat, in rising order.
    std::string Key;
    std::string SecondKey;
};

// What players do to a team. Each looks at the newest document, changes it or tells why not, and does nothing else: it
// runs again when somebody else has written meanwhile.
namespace TeamOperations
{
TeamFailure CheckJoin(const TeamInfo& info, int level, int maxMembers);

TeamFailure Found(TeamDocument& team, const TeamActor& actor, const TeamInfo& info);
TeamFailure Edit(TeamDocument& team, const TeamActor& actor, const TeamInfo& info);
TeamFailure Join(TeamDocument& team, const TeamActor& actor);
// The last member leaves a document without members, which is to be deleted.
TeamFailure Leave(TeamDocument& team, const TeamActor& actor);
TeamFailure Kick(TeamDocument& team, const TeamActor& actor, const std::string& memberId);
TeamFailure Post(TeamDocument& team, const TeamActor& actor, TeamChatMessageType type, const std::string& message);
TeamFailure Help(TeamDocument& team, const TeamActor& actor, const std::string& messageId, const std::string& text);
TeamFailure Collect(TeamDocument& team, const TeamActor& actor, const std::string& messageId);

// Drops old requests, old lines and past weeks, and brings the entry of whoever writes up to date.
void CleanUp(TeamDocument& team, const TeamActor& actor);
}
