#include "cloud/teams/ChatRules.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "cloud/Answers.h"

#include <algorithm>

namespace Cloud
{
namespace
{
// How far a client's idea of the server's time may be off.
constexpr TimeSpan Tolerance{5 * TimeSpan::TicksPerMinute};
// A leader who leaves adds two entries: one about leaving and one that names the next leader.
constexpr int MaxNewEntries = 2;

bool IsNow(int64_t ticks, DateTime now)
{
    return ticks >= (now - Tolerance).Ticks() && ticks <= (now + Tolerance).Ticks();
}

bool IsKeyOfNow(std::string_view key, DateTime now)
{
    // 9 stands for a digit, x for a hexadecimal one.
    constexpr std::string_view form = "999999999999999999:xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx";
    const auto fits = [](char letter, char place)
    {
        const bool isDigit = letter >= '0' && letter <= '9';
        return place == '9' ? isDigit : place == 'x' ? isDigit || (letter >= 'a' && letter <= 'f') : letter == place;
    };
    return std::ranges::equal(key, form, fits) && IsNow(ParseInt64(key.substr(0, form.find(':'))), now);
}

std::string DateOf(DateTime utc)
{
    return Format("{0:d2}/{1:d2}/{2:d4}", utc.Month(), utc.Day(), utc.Year());
}

// Whether a system text truthfully describes what this write does, and names the right member. The digit in its key
// stands for: 1 joined, 2 removed, 3 left, 4 the new leader, 5 founded.
bool IsTrueSystemText(std::string_view text, const TeamChange& change)
{
    constexpr std::string_view start = "Teams.Screen.Tab.System.Message";
    if (!text.starts_with(start) || text.size() < start.size() + 2 || text[start.size() + 1] != '|')
        return false;
    const std::string_view named = text.substr(start.size() + 2);
    const std::string& writer = change.Writer.UserId;
    const auto isNameOf = [&](const TeamMember* member) { return member && member->Name == named; };
    const auto& before = change.Before.Members;
    switch (text[start.size()])
    {
    case '1':
        return isNameOf(change.After.Members.Find(writer));
    case '2':
        return std::ranges::any_of(
            before, [&](const auto& one)
            { return one.first != writer && !change.After.Members.Contains(one.first) && isNameOf(&one.second); });
    case '3':
        // The player may have changed their name since joining, but must not use that of another member.
        return change.WasMember() && !change.IsMember() &&
               (isNameOf(before.Find(writer)) ||
                std::ranges::none_of(before, [&](const auto& one) { return isNameOf(&one.second); }));
    case '4':
        return change.After.TeamInfo->LeaderId != change.Before.TeamInfo->LeaderId &&
               isNameOf(change.After.Members.Find(change.After.TeamInfo->LeaderId));
    case '5':
        return before.IsEmpty() &&
               (named == DateOf(change.Writer.Now - Tolerance) || named == DateOf(change.Writer.Now + Tolerance));
    default:
        return false;
    }
}

void CheckLength(const std::string& message)
{
    Require(CountUtf16Units(message) <= MaxChatMessageLength, "The message is too long.");
}

void CheckNewEntry(const std::string& key, const TeamChatMessage& entry, const TeamChange& change)
{
    const TeamWriter& writer = change.Writer;
    Require(entry.MemberId == writer.UserId, "Everybody speaks only for himself.");
    Require(IsKeyOfNow(key, writer.Now), "The key of a new entry is the present time and a GUID.");
    Require(entry.Type >= 1 && entry.Type <= 3, "There is no such type of entry.");
    Require(
        entry.Type != int(TeamChatMessageType::System) || IsTrueSystemText(entry.Message, change),
        "A system text tells what has just happened.");
    CheckLength(entry.Message);
    const TeamHelpRequest& request = entry.HelpRequest;
    if (!entry.IsHelpRequest())
        return Require(request == TeamHelpRequest(), "Only a request for help has its fields filled in.");
    Require(
        request == TeamHelpRequest{0, HelpRequestMaxProgress, request.Time} &&
            IsNow(request.Time.Utc.Ticks(), writer.Now),
        "A request for help begins now, with none of five.");
}

bool CanHelp(const TeamChatMessage& entry, const std::string& userId)
{
    return entry.IsHelpRequest() && entry.MemberId != userId &&
           std::ranges::count(entry.HelpRequest.Helpers, userId) == 0;
}

void CheckHelp(const TeamChatMessage& before, const TeamChatMessage& after, const TeamChange& change)
{
    Require(change.WasMember() && CanHelp(before, change.Writer.UserId), "Entries change only by one help each.");
    TeamChatMessage helped = before;
    ++helped.HelpRequest.Current;
    helped.HelpRequest.Helpers.push_back(change.Writer.UserId);
    helped.Message = after.Message;
    Require(after == helped, "A help counts one, and names its helper.");
    if (after.Message != before.Message)
        CheckLength(after.Message);
}

bool MayRemoveRequest(const TeamChatMessage& entry, const TeamChange& change)
{
    const TeamWriter& writer = change.Writer;
    const float lifetime = writer.Limits.HelpRequestLifetimeHours;
    const bool isOld = lifetime > 0 && (writer.Now + Tolerance - entry.HelpRequest.Time.Utc).TotalHours() > lifetime;
    const bool goesWithItsOwner = change.IsByLeader() && change.Before.Members.Contains(entry.MemberId) &&
                                  !change.After.Members.Contains(entry.MemberId);
    return entry.IsHelpRequest() && (entry.MemberId == writer.UserId || isOld || goesWithItsOwner);
}

// Returns how many of the removed requests the writer may have helped in the same write.
int CheckRemovedEntries(const TeamChange& change)
{
    const std::string* oldestKept = nullptr;
    for (const auto& [key, entry] : change.After.Chat)
        if (!entry.IsFulfilledHelpRequest() && change.Before.Chat.Contains(key) && (!oldestKept || key < *oldestKept))
            oldestKept = &key;
    const int most = change.Writer.Limits.ChatMessages;
    const bool isFull = most > 0 && int(change.After.Chat.Count()) >= most;

    int unseenHelps = 0;
    for (const auto& [key, entry] : change.Before.Chat)
    {
        if (change.After.Chat.Contains(key))
            continue;
        const bool isPushedOut = isFull && (!oldestKept || key < *oldestKept);
        Require(change.WasMember() && (isPushedOut || MayRemoveRequest(entry, change)), "This entry has to stay.");
        unseenHelps += CanHelp(entry, change.Writer.UserId);
    }
    return unseenHelps;
}

// Returns by how much the writer's own count has risen.
int64_t CheckWeekCounts(
    const OrderedMap<std::string, int>& before, const OrderedMap<std::string, int>& after, const std::string& userId)
{
    int64_t rise = 0;
    for (const auto& [id, count] : before)
        Require(after.Contains(id), "Counts of the present week stay.");
    for (const auto& [id, count] : after)
    {
        const int* old = before.Find(id);
        if (old && *old == count)
            continue;
        rise = int64_t(count) - (old ? *old : 0);
        Require(id == userId && rise > 0, "Everybody raises only his own count.");
    }
    return rise;
}

void CheckWeeklyHelp(const TeamChange& change, int helps)
{
    // Around midnight, either of the two can be the current week.
    const std::string earlier = TeamWeekKey(change.Writer.Now - Tolerance);
    const std::string later = TeamWeekKey(change.Writer.Now + Tolerance);
    for (const auto& [week, counts] : change.Before.WeeklyHelp)
        Require(
            change.After.WeeklyHelp.Contains(week) || (change.WasMember() && (week != earlier || week != later)),
            "The present week stays.");

    const OrderedMap<std::string, int> none;
    int64_t rise = 0;
    for (const auto& [week, counts] : change.After.WeeklyHelp)
    {
        const auto* old = change.Before.WeeklyHelp.Find(week);
        const int64_t own = CheckWeekCounts(old ? *old : none, counts, change.Writer.UserId);
        Require(week == earlier || week == later || (old && own == 0), "Help counts for the present week.");
        rise += own;
    }
    Require(rise <= helps, "Each help counts once.");
}
}

void CheckChatAndHelp(const TeamChange& change)
{
    int added = 0;
    int helps = CheckRemovedEntries(change);
    for (const auto& [key, entry] : change.After.Chat)
    {
        const TeamChatMessage* old = change.Before.Chat.Find(key);
        if (!old)
        {
            Require(++added <= MaxNewEntries, "One write adds at most two entries.");
            CheckNewEntry(key, entry, change);
        }
        else if (*old != entry)
        {
            CheckHelp(*old, entry, change);
            ++helps;
        }
    }
    CheckWeeklyHelp(change, helps);
}
}
