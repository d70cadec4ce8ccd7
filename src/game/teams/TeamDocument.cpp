#include "game/teams/TeamDocument.h"

#include "base/random/Guid.h"
#include "base/text/Format.h"

#include <algorithm>
#include <cstring>

std::string TeamPath(const std::string& teamName, bool isTestTeam)
{
    return Format(isTestTeam ? "teams_test/{0}" : "teams/{0}", teamName);
}

std::string JoinTypeKey(int joinType)
{
    const TeamJoinType known = joinType == int(TeamJoinType::Private) ? TeamJoinType::Private : TeamJoinType::Free;
    return Format(TeamsConsts::JoinTypeLocalizationKeyTemplate, EnumName(known));
}

bool IsValid(const TeamChatMessage& message, TimeSpan helpRequestLifetime, DateTime now)
{
    if (message.IsHelpRequest())
        return helpRequestLifetime.Ticks <= 0 ||
               (now - message.HelpRequest.Time.Utc).Ticks <= helpRequestLifetime.Ticks;
    return message.Type == int(TeamChatMessageType::System) || message.Type == int(TeamChatMessageType::Message);
}

bool HasHelped(const TeamChatMessage& message, const std::string& memberId)
{
    return std::ranges::count(message.HelpRequest.Helpers, memberId) > 0;
}

bool IsHelpToCollect(const std::string& memberId, const TeamChatMessage& message)
{
    return message.IsFulfilledHelpRequest() && message.MemberId == memberId;
}

void TeamDocument::OnDataLoad(const TeamDocument& source)
{
    if (!source.TeamInfo)
        throw FormatError("this is no team");
    Rnd = source.Rnd;
    TeamInfo = source.TeamInfo;
    Members = source.Members;
    Chat = source.Chat;
    WeeklyHelp = source.WeeklyHelp;
}

std::vector<std::string> TeamDocument::ChatKeys() const
{
    std::vector<std::string> keys = Chat.Keys();
    std::ranges::sort(keys);
    return keys;
}

bool TeamDocument::HasMessage(const std::string& id) const
{
    return std::ranges::any_of(Chat, [&](const auto& entry) { return entry.first.ends_with(id); });
}

bool TeamDocument::HasHelpToCollect(const std::string& memberId) const
{
    return std::ranges::any_of(Chat, [&](const auto& entry) { return IsHelpToCollect(memberId, entry.second); });
}

void TeamDocument::UpdateRnd(int maxMembers)
{
    // Not from the game's random numbers: how often a write is repeated must not influence the levels.
    uint32_t random = 0;
    std::memcpy(&random, SecureRandomBytes(sizeof random).data(), sizeof random);
    Rnd = int(random % INT32_MAX);
    CanJoin = TeamInfo->JoinType == int(TeamJoinType::Free) && TeamInfo->MembersCount < maxMembers;
}

void TeamDocument::ValidateChat(int maxMessages, TimeSpan helpRequestLifetime, DateTime now)
{
    std::vector<std::string> keys = ChatKeys();
    std::erase_if(keys, [this](const std::string& key) { return Chat.At(key).IsFulfilledHelpRequest(); });
    for (const std::string& key : keys)
        if (Chat.At(key).IsHelpRequest() && !IsValid(Chat.At(key), helpRequestLifetime, now))
            Chat.Remove(key);
    for (const std::string& key : keys)
        if (maxMessages > 0 && int(Chat.Count()) > maxMessages)
            Chat.Remove(key);
}

void TeamDocument::ValidateWeeklyHelp(DateTime now)
{
    for (const std::string& week : WeeklyHelp.Keys())
        if (week != GetCurrentWeekString(now))
            WeeklyHelp.Remove(week);
}

const OrderedMap<std::string, int>* TeamDocument::GetWeeklyHelp(DateTime now) const
{
    return WeeklyHelp.Find(GetCurrentWeekString(now));
}

int TeamDocument::GetMembwerWeeklyHelp(const std::string& memberId, DateTime now) const
{
    const auto* week = GetWeeklyHelp(now);
    const int* count = week ? week->Find(memberId) : nullptr;
    return count ? *count : 0;
}

void TeamDocument::AddWeeklyHelp(const std::string& memberId, int value, DateTime now)
{
    int& count = WeeklyHelp[GetCurrentWeekString(now)][memberId];
    count = int(std::min<int64_t>(int64_t(count) + value, INT32_MAX));
}
