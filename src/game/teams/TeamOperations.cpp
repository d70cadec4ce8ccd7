#include "game/teams/TeamOperations.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"

namespace TeamOperations
{
namespace
{
void AddChatMessageInternal(
    TeamDocument& team, const TeamActor& actor, const std::string& key, TeamChatMessageType type,
    const std::string& text)
{
    TeamChatMessage message{actor.Id, int(type), GetFirstUtf16Units(text, MaxChatMessageLength)};
    if (message.IsHelpRequest())
    {
        message.HelpRequest = {0, TeamsConsts::HelpRequestMaxProgress, actor.Now};
        team.Members.At(actor.Id).LastHelpRequestTimeUTC = actor.Now;
    }
    team.Chat.Set(key, std::move(message));
}

void Announce(TeamDocument& team, const TeamActor& actor, const std::string& textKey, const std::string& argument)
{
    AddChatMessageInternal(
        team, actor, team.Chat.Contains(actor.Key) ? actor.SecondKey : actor.Key, TeamChatMessageType::System,
        textKey + TeamsConsts::SystemMessageDelimiter + argument);
}

// Updates the player's entry, but keeps the time of the last request for help, or the wait for the next one would end.
void SetMember(TeamDocument& team, const TeamActor& actor)
{
    TeamMember& entry = team.Members[actor.Id];
    const CloudTime lastRequest = entry.LastHelpRequestTimeUTC;
    entry = actor.Member;
    entry.LastHelpRequestTimeUTC = lastRequest;
    team.TeamInfo->MembersCount = int(team.Members.Count());
}

void RemoveMember(TeamDocument& team, const std::string& memberId)
{
    team.Members.Remove(memberId);
    team.TeamInfo->MembersCount = int(team.Members.Count());
    for (const std::string& key : team.Chat.Keys())
        if (team.Chat.At(key).IsHelpRequest() && team.Chat.At(key).MemberId == memberId)
            team.Chat.Remove(key);
}

void ApplySettings(TeamInfo& stored, const TeamInfo& wanted)
{
    if (stored.Description != wanted.Description)
        stored.Description = GetFirstUtf16Units(wanted.Description, MaxTeamDescriptionLength);
    stored.MinLevel = wanted.MinLevel;
    stored.JoinType = wanted.JoinType;
    stored.Crest = wanted.Crest;
}

bool MayAskForHelp(const TeamDocument& team, const TeamActor& actor)
{
    const TimeSpan sinceLastRequest = actor.Now - team.Members.At(actor.Id).LastHelpRequestTimeUTC.Utc;
    // Only a completed request counts here. One that got too little help in time is no longer shown, and must not
    // prevent the next one.
    return sinceLastRequest > TimeSpan::FromMinutes(actor.Config.HelpRequestRestTimeMin) &&
           !team.HasHelpToCollect(actor.Id);
}
}

TeamFailure CheckJoin(const TeamInfo& info, int level, int maxMembers)
{
    if (info.JoinType != int(TeamJoinType::Free))
        return TeamFailure::Private;
    if (level < info.MinLevel)
        return TeamFailure::LevelTooLow;
    return maxMembers <= 0 || info.MembersCount < maxMembers ? TeamFailure::None : TeamFailure::Full;
}

TeamFailure Create(TeamDocument& team, const TeamActor& actor, const TeamInfo& info)
{
    if (team.TeamInfo)
        return TeamFailure::NameTaken;
    team.TeamInfo = TeamInfo{.CreatorId = actor.Id, .LeaderId = actor.Id};
    ApplySettings(*team.TeamInfo, info);
    SetMember(team, actor);
    Announce(
        team, actor, TeamsConsts::FoundedMessage,
        Format("{0:d2}/{1:d2}/{2:d4}", actor.Now.Month(), actor.Now.Day(), actor.Now.Year()));
    return TeamFailure::None;
}

TeamFailure Edit(TeamDocument& team, const TeamActor& actor, const TeamInfo& info)
{
    if (!team.IsLedBy(actor.Id))
        return TeamFailure::NotAllowed;
    ApplySettings(*team.TeamInfo, info);
    return TeamFailure::None;
}

TeamFailure Join(TeamDocument& team, const TeamActor& actor)
{
    if (!team.TeamInfo)
        return TeamFailure::NoTeam;
    // A player who is still listed can join even a full team, because they take no further place.
    const TeamFailure failure = CheckJoin(*team.TeamInfo, actor.Level, actor.Config.MaxMembersCount);
    if (!team.HasMember(actor.Id) && failure != TeamFailure::None)
        return failure;
    SetMember(team, actor);
    Announce(team, actor, TeamsConsts::JoinedMessage, actor.Member.Name);
    return TeamFailure::None;
}

TeamFailure Leave(TeamDocument& team, const TeamActor& actor)
{
    if (!team.HasMember(actor.Id))
        return TeamFailure::NotAllowed;
    // The name that the team knows, not the current one: a player could otherwise take another member's name, and the
    // team would be told that this member has left.
    Announce(team, actor, TeamsConsts::LeftMessage, team.Members.At(actor.Id).Name);
    RemoveMember(team, actor.Id);
    if (team.Members.IsEmpty() || !team.IsLedBy(actor.Id))
        return TeamFailure::None;

    const auto heir = std::max_element(
        team.Members.begin(), team.Members.end(),
        [](const auto& a, const auto& b) { return a.second.Glow < b.second.Glow; });
    team.TeamInfo->LeaderId = heir->first;
    Announce(team, actor, TeamsConsts::NewLeaderMessage, heir->second.Name);
    return TeamFailure::None;
}

TeamFailure Kick(TeamDocument& team, const TeamActor& actor, const std::string& memberId)
{
    if (!team.IsLedBy(actor.Id) || memberId == actor.Id || !team.HasMember(memberId))
        return TeamFailure::NotAllowed;
    Announce(team, actor, TeamsConsts::RemovedMessage, team.Members.At(memberId).Name);
    RemoveMember(team, memberId);
    return TeamFailure::None;
}

TeamFailure Post(TeamDocument& team, const TeamActor& actor, TeamChatMessageType type, const std::string& message)
{
    if (!team.HasMember(actor.Id) || (type == TeamChatMessageType::HelpRequest && !MayAskForHelp(team, actor)))
        return TeamFailure::NotAllowed;
    AddChatMessageInternal(team, actor, actor.Key, type, message);
    return TeamFailure::None;
}

TeamFailure Help(TeamDocument& team, const TeamActor& actor, const std::string& messageId, const std::string& text)
{
    TeamChatMessage* message = team.Chat.Find(messageId);
    if (!team.HasMember(actor.Id) || !message || !message->IsHelpRequest() || message->MemberId == actor.Id ||
        HasHelped(*message, actor.Id))
        return TeamFailure::NotAllowed;
    ++message->HelpRequest.Current;
    message->HelpRequest.Helpers.push_back(actor.Id);
    message->Message = GetFirstUtf16Units(text, MaxChatMessageLength);
    team.AddWeeklyHelp(actor.Id, 1, actor.Now);
    return TeamFailure::None;
}

TeamFailure Collect(TeamDocument& team, const TeamActor& actor, const std::string& messageId)
{
    const TeamChatMessage* message = team.Chat.Find(messageId);
    if (!team.HasMember(actor.Id) || !message || !message->IsHelpRequest() || message->MemberId != actor.Id ||
        !message->HelpRequest.IsRequestComplete())
        return TeamFailure::NotAllowed;
    team.Chat.Remove(messageId);
    return TeamFailure::None;
}

void CleanUp(TeamDocument& team, const TeamActor& actor)
{
    // Name, portrait and trophies may have changed since the player joined.
    if (team.HasMember(actor.Id))
        SetMember(team, actor);
    const TeamsConfig& config = actor.Config;
    team.UpdateRnd(config.MaxMembersCount);
    team.ValidateChat(config.ChatMessagesMaxCount, TimeSpan::FromHours(config.HelpRequestLifetimeHours), actor.Now);
    team.ValidateWeeklyHelp(actor.Now);
}
}
