#include "cloud/teams/TeamRules.h"

#include "base/text/Letters.h"
#include "cloud/Answers.h"
#include "cloud/database/Transaction.h"
#include "cloud/teams/ChatRules.h"

namespace Cloud
{
namespace
{
// Founding a team is checked like joining this empty one, which the founder already leads.
TeamRecord TeamBeforeFounding(const std::string& founder)
{
    return {.TeamInfo = TeamInfo{.CreatorId = founder, .LeaderId = founder}};
}

void CheckInfo(const TeamChange& change)
{
    const TeamInfo& before = *change.Before.TeamInfo;
    const TeamInfo& after = *change.After.TeamInfo;
    Require(after.MembersCount == int(change.After.Members.Count()), "\"MembersCount\" is the number of members.");
    Require(change.After.Members.Contains(after.LeaderId), "The leader is one of the members.");
    Require(after.CreatorId == before.CreatorId, "The creator of a team never changes.");
    Require(after.JoinType == before.JoinType || after.JoinType == 0 || after.JoinType == 1, "\"JoinType\" is 0 or 1.");
    Require(
        after.Description == before.Description || CountUtf16Units(after.Description) <= MaxTeamDescriptionLength,
        "The description is too long.");

    Require(
        change.IsByLeader() || (after.Description == before.Description && after.MinLevel == before.MinLevel &&
                                after.JoinType == before.JoinType && after.Crest == before.Crest),
        "Only the leader edits a team.");
    Require(
        after.LeaderId == before.LeaderId || (change.IsByLeader() && !change.IsMember()),
        "Only a leader who leaves names a new one.");
}

void CheckMembers(const TeamChange& change)
{
    const auto& before = change.Before.Members;
    for (const auto& [id, member] : change.After.Members)
    {
        const TeamMember* old = before.Find(id);
        if (old && *old == member)
            continue;
        Require(id == change.Writer.UserId, "Everybody writes only his own entry.");
        Require(
            (old && old->Name == member.Name) || CountUtf16Units(member.Name) <= MaxPublicNameLength,
            "The name is too long.");
    }
    for (const auto& [id, member] : before)
        Require(
            change.After.Members.Contains(id) || id == change.Writer.UserId || change.IsByLeader(),
            "Only the leader removes members.");
    if (change.WasMember())
        return;
    const int most = change.Writer.Limits.MaxMembers;
    Require(change.Before.TeamInfo->JoinType == int(TeamJoinType::Free), "This team is private.");
    Require(most <= 0 || int(before.Count()) < most, "This team is full.");
}

std::optional<TeamLimits> FindLimits(const std::string& document)
{
    try
    {
        return ReadRecord<TeamLimits>(Json::Parse(document).At("config"));
    }
    catch (const std::exception&)
    {
        return std::nullopt;
    }
}
}

void TeamLimits::Fields(Archive& a)
{
    a("max_members_count", MaxMembers);
    a("chat_messages_max_count", ChatMessages);
    a("help_request_lifetime_hours", HelpRequestLifetimeHours);
}

TeamLimits ReadTeamLimits(Transaction& transaction)
{
    const auto published = transaction.PublishedValue("teams_config");
    if (const auto limits = published ? FindLimits(*published) : std::nullopt)
        return *limits;
    return FindLimits(transaction.Options.TeamsConfig).value_or(TeamLimits());
}

std::optional<TeamRecord> ReadTeam(const Json& document)
{
    auto team = ReadExactly<TeamRecord>(document);
    return team && team->TeamInfo ? std::move(team) : std::nullopt;
}

void CheckTeamWrite(const TeamRecord* before, const TeamRecord* after, const TeamWriter& writer)
{
    const TeamRecord founding = TeamBeforeFounding(writer.UserId);
    const TeamRecord& old = before ? *before : founding;
    Require(old.TeamInfo.has_value(), "This is no team.");
    if (!after)
        return Require(
            old.Members.Count() == 1 && old.Members.Contains(writer.UserId), "Only its last member deletes a team.");

    const TeamChange change{old, *after, writer};
    Require(change.WasMember() || change.IsMember(), "Only members write to a team.");
    CheckInfo(change);
    CheckMembers(change);
    CheckChatAndHelp(change);
}
}
