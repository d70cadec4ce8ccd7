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
    // The player's entry in the team, with current data.
    TeamMember Member;
    int Level = 0;
    DateTime Now;
    TeamsConfig Config;
    // Keys for the chat entries that an operation adds: the time, a colon and an id. The second one is higher.
    std::string Key;
    std::string SecondKey;
};

// What players do to a team. Each function changes the newest document, or returns why it does not. It must have no
// other effect, because it runs again if somebody else has written meanwhile.
namespace TeamOperations
{
TeamFailure CheckJoin(const TeamInfo& info, int level, int maxMembers);

TeamFailure Create(TeamDocument& team, const TeamActor& actor, const TeamInfo& info);
TeamFailure Edit(TeamDocument& team, const TeamActor& actor, const TeamInfo& info);
TeamFailure Join(TeamDocument& team, const TeamActor& actor);
// When the last member leaves, the document has no members and must be deleted.
TeamFailure Leave(TeamDocument& team, const TeamActor& actor);
TeamFailure Kick(TeamDocument& team, const TeamActor& actor, const std::string& memberId);
TeamFailure Post(TeamDocument& team, const TeamActor& actor, TeamChatMessageType type, const std::string& message);
TeamFailure Help(TeamDocument& team, const TeamActor& actor, const std::string& messageId, const std::string& text);
TeamFailure Collect(TeamDocument& team, const TeamActor& actor, const std::string& messageId);

// Removes old requests, old messages and past weeks, and updates the entry of the player who writes.
void CleanUp(TeamDocument& team, const TeamActor& actor);
}
