#pragma once

#include "cloud/CloudRecords.h"
#include "cloud/CloudTime.h"

// A team as it is stored. Game and server read it with the same records, so that writing back what was read is never a
// change.

ENUM(TeamJoinType, Free = 0, Private = 1)
ENUM(TeamChatMessageType, None = 0, System = 1, HelpRequest = 2, Message = 3)

inline constexpr int HelpRequestMaxProgress = 5;
// In UTF-16 units.
inline constexpr size_t MaxTeamDescriptionLength = 70;
inline constexpr size_t MaxChatMessageLength = 200;
// If more teams are open, the list of teams names some of them by chance.
inline constexpr size_t MaxListedTeams = 200;

struct TeamCrestInfo
{
    int ShapeId = 0;
    int ShapeColorId = 0;
    int FillId = 0;
    int FillColorId = 0;
    int IconId = 0;
    int IconColorId = 0;

    void Fields(Archive& a);
    bool operator==(const TeamCrestInfo&) const = default;
};

struct TeamInfo
{
    std::string Description;
    int MinLevel = 0;
    // A TeamJoinType.
    int JoinType = 0;
    int MembersCount = 0;
    std::string CreatorId;
    std::string LeaderId;
    TeamCrestInfo Crest;

    void Fields(Archive& a);
    bool operator==(const TeamInfo&) const = default;
};

// A member of a team, with the data from their last write.
struct TeamMember
{
    std::string Name;
    PublicAvatar Avatar;
    CloudTime LastHelpRequestTimeUTC;
    // The member's trophies.
    int Glow = 0;

    void Fields(Archive& a);
    bool operator==(const TeamMember&) const = default;
};

struct TeamHelpRequest
{
    int Current = 0;
    int Max = 0;
    CloudTime Time;
    std::vector<std::string> Helpers;

    bool IsRequestComplete() const { return Current >= Max; }

    void Fields(Archive& a);
    bool operator==(const TeamHelpRequest&) const = default;
};

struct TeamChatMessage
{
    std::string MemberId;
    // A TeamChatMessageType.
    int Type = 0;
    std::string Message;
    // Empty in all but requests for help.
    TeamHelpRequest HelpRequest;

    bool IsHelpRequest() const { return Type == int(TeamChatMessageType::HelpRequest); }
    // A request that has received all its help waits for its owner, however long they are away and however much others
    // write.
    bool IsFulfilledHelpRequest() const { return IsHelpRequest() && HelpRequest.IsRequestComplete(); }

    void Fields(Archive& a);
    bool operator==(const TeamChatMessage&) const = default;
};

// A team; its name is that of its document.
struct TeamRecord
{
    // A random number, new with each write. Nothing reads it.
    int Rnd = 0;
    bool CanJoin = false;
    // A team without it does not exist.
    std::optional<::TeamInfo> TeamInfo;
    // By user id.
    OrderedMap<std::string, TeamMember> Members;
    // By "<ticks of UTC>:<GUID>"; in the order of the keys, the oldest comes first.
    OrderedMap<std::string, TeamChatMessage> Chat;
    // How often each member has helped, by week.
    OrderedMap<std::string, OrderedMap<std::string, int>> WeeklyHelp;

    void Fields(Archive& a);
};

// A team in the list of those that can be joined.
struct TeamsRosterInfo
{
    TeamCrestInfo Crest;
    int MembersCount = 0;
    int MinLevel = 0;

    void Fields(Archive& a);
};

// "w1-2026". Week 1 begins on the first Monday of the year. The days before it continue the old year's count, but with
// the new year: "w52-2026".
std::string TeamWeekKey(DateTime utc);
