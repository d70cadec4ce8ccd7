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

// Test teams lie apart, and the roster does not list them.
std::string TeamPath(const std::string& teamName, bool isTestTeam);

// The key of the type's name. An unknown type is the first one.
std::string JoinTypeKey(int joinType);

// Whether an entry is shown: lines always are, requests for help until they are too old. A lifetime of 0 never ends.
bool IsValid(const TeamChatMessage& message, TimeSpan helpRequestLifetime, DateTime now);
bool HasHelped(const TeamChatMessage& message, const std::string& memberId);
// What his team has given him stays until he takes it.
bool IsHelpFor(const std::string& memberId, const TeamChatMessage& message);

// Everything that a team has. All times are the server's.
struct TeamDocument : TeamRecord, FirestoreDocument<TeamDocument>
{
    void OnDataLoad(const TeamDocument& source) override;

    bool Lists(const std::string& memberId) const { return TeamInfo && Members.Contains(memberId); }
    bool IsLedBy(const std::string& memberId) const { return TeamInfo && TeamInfo->LeaderId == memberId; }
    // Oldest first.
    std::vector<std::string> ChatKeys() const;
    // Whether help waits for the member to take it, whatever its age.
    bool HasHelpFor(const std::string& memberId) const;

    // The clean-up before a write. A limit of 0 or less is none.
    void UpdateRnd(int maxMembers);
    void ValidateChat(int maxMessages, TimeSpan helpRequestLifetime, DateTime now);
    void ValidateWeeklyHelp(DateTime now);

    static std::string GetCurrentWeekString(DateTime now) { return TeamWeekKey(now); }
    // By member; null while nobody has helped in this week.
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
