#pragma once

#include "cloud/teams/TeamRecords.h"
#include "game/account/documents/FirestoreDocument.h"

namespace TeamsConsts
{
constexpr int HelpRequestMaxProgress = ::HelpRequestMaxProgress;
constexpr char SystemMessageDelimiter = '|';
constexpr const char* JoinTypeLocalizationKeyTemplate = "Teams.Screen.Tab.Create.Team.Type.{0}";
constexpr const char* RosterPath = "teams/!roster";

constexpr const char* JoinedMessage = "Teams.Screen.Tab.System.Message1";
constexpr const char* RemovedMessage = "Teams.Screen.Tab.System.Message2";
constexpr const char* LeftMessage = "Teams.Screen.Tab.System.Message3";
constexpr const char* NewLeaderMessage = "Teams.Screen.Tab.System.Message4";
constexpr const char* FoundedMessage = "Teams.Screen.Tab.System.Message5";
}

// Test teams are stored separately, and the roster does not list them.
std::string TeamPath(const std::string& teamName, bool isTestTeam);

// The text key for the name of the type. An unknown type counts as free.
std::string JoinTypeKey(int joinType);

// False for an entry of an unknown type, and for a request for help that is older than its lifetime. A lifetime of 0
// never ends.
bool IsValid(const TeamChatMessage& message, TimeSpan helpRequestLifetime, DateTime now);
bool HasHelped(const TeamChatMessage& message, const std::string& memberId);
// True for a request of this member that has got all its help. It stays in the chat until the member collects the help.
bool IsHelpToCollect(const std::string& memberId, const TeamChatMessage& message);

// Everything that a team has. All times are the server's.
struct TeamDocument : TeamRecord, FirestoreDocument<TeamDocument>
{
    void OnDataLoad(const TeamDocument& source) override;

    bool HasMember(const std::string& memberId) const { return TeamInfo && Members.Contains(memberId); }
    bool IsLedBy(const std::string& memberId) const { return TeamInfo && TeamInfo->LeaderId == memberId; }
    // Oldest first.
    std::vector<std::string> ChatKeys() const;
    // The id is what follows the time in the entry's key.
    bool HasMessage(const std::string& id) const;
    // Whether there is help for the member to collect, however old it is.
    bool HasHelpToCollect(const std::string& memberId) const;

    // The clean-up before a write. For maxMessages and helpRequestLifetime, 0 or less means no limit.
    void UpdateRnd(int maxMembers);
    void ValidateChat(int maxMessages, TimeSpan helpRequestLifetime, DateTime now);
    void ValidateWeeklyHelp(DateTime now);

    static std::string GetCurrentWeekString(DateTime now) { return TeamWeekKey(now); }
    // The number of helps by member; null if nobody has helped this week.
    const OrderedMap<std::string, int>* GetWeeklyHelp(DateTime now) const;
    int GetMembwerWeeklyHelp(const std::string& memberId, DateTime now) const;
    void AddWeeklyHelp(const std::string& memberId, int value, DateTime now);
};

// The teams that can be joined, by name. Only the server writes it.
struct TeamsRosterDocument : FirestoreDocument<TeamsRosterDocument>
{
    OrderedMap<std::string, TeamsRosterInfo> List;

    void Fields(Archive& a) { CloudField(a, "List", List); }
    void OnDataLoad(const TeamsRosterDocument& source) override { List = source.List; }
};
