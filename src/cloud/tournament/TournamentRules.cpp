#include "cloud/tournament/TournamentRules.h"

#include "base/text/Letters.h"
#include "cloud/tournament/Rooms.h"
#include "cloud/tournament/Weeks.h"

namespace Cloud
{
namespace
{
constexpr size_t MaxTextLength = 128;
// Some 45 years, so that the clock stays among the dates that can be written.
constexpr int MaxOffsetHours = 400'000;

template <class T>
T ReadTreeRecord(const std::optional<Json>& document)
{
    const auto record = document ? ReadExactly<T>(*document) : std::nullopt;
    Require(record.has_value(), "The record has its known fields with their types, and no others.");
    return *record;
}

// Only allows what testers may change: the clock, and whether a week is finished.
void CheckTestWrite(DocumentKind kind, const std::optional<Json>& before, const std::optional<Json>& after)
{
    if (kind == DocumentKind::WeekMeta)
        return Require(
            ReadTreeRecord<WeekMetaSnapshot>(before).WeekEndTimestamp ==
                ReadTreeRecord<WeekMetaSnapshot>(after).WeekEndTimestamp,
            "Only \"IsFinished\" may change.");
    auto allowed = ReadTreeRecord<TournamentSettingsSnapshot>(before);
    const auto settings = ReadTreeRecord<TournamentSettingsSnapshot>(after);
    allowed.Test_DateOffsetHours = std::clamp(settings.Test_DateOffsetHours, -MaxOffsetHours, MaxOffsetHours);
    Require(settings == allowed, "Only the clock may be moved, and not beyond a lifetime.");
}

bool IsLeague(const std::string& text, const TournamentSettingsSnapshot& settings)
{
    const auto isNumberUpTo = [&](size_t place, int highest)
    {
        return std::isdigit(uint8_t(text[place])) && std::isdigit(uint8_t(text[place + 1])) &&
               std::stoi(text.substr(place, 2)) <= highest;
    };
    return text.size() == 5 && text[2] == '_' && isNumberUpTo(0, settings.MaxLeagueSin) &&
           isNumberUpTo(3, settings.MaxLeagueJun);
}

void CheckTexts(const UserSnapshot& user)
{
    Require(
        CountUtf16Units(user.Name) <= MaxPublicNameLength &&
            CountUtf16Units(user.SearchId.value_or("")) <= MaxTextLength,
        "A text is too long.");
}

void CheckNewUser(const UserSnapshot& user, const TournamentSettingsSnapshot& settings)
{
    Require(
        user.Score == 0 && user.RoomId.empty() && !user.IsCompleted && !user.IsLeagueChangeProtected,
        "A new record has no score, room or flag.");
    Require(IsLeague(user.LeagueLast, settings), "There is no such league.");
    Require(CountUtf16Units(user.LeagueFilter) <= MaxTextLength, "\"League\" is too long.");
    CheckTexts(user);
}

void CheckChangedUser(const UserSnapshot& before, const UserSnapshot& user, bool isRunning, bool isTestMode)
{
    UserSnapshot allowed = before;
    allowed.Name = user.Name;
    allowed.Avatar = user.Avatar;
    allowed.Score = user.Score;
    allowed.SearchId = user.SearchId;
    allowed.IsCompleted = user.IsCompleted;
    Require(user == allowed, "This field does not change.");
    CheckTexts(user);
    if (user.Score != before.Score)
        Require(isRunning && user.Score >= 0, "Points count from 0 up, while the week runs.");
    if (user.IsCompleted != before.IsCompleted)
        Require(user.IsCompleted ? !isRunning : isTestMode, "The prize is taken once, after the week.");
}
}

std::optional<Json> ApplyTournamentWrite(
    Transaction& transaction, const DocumentPath& path, bool isWholeRecord, const std::optional<Json>& before,
    const std::optional<Json>& after)
{
    if (path.Kind != DocumentKind::TournamentUser)
    {
        CheckTestWrite(path.Kind, before, after);
        return after;
    }
    const std::string folder = "tree/" + path.Names[1] + "/";
    const std::string weekFolder = folder + path.Names[2] + "/";
    const std::string& userId = path.Names.back();
    const Week week = ReadWeek(transaction, folder);
    const bool isRunning = week.IsRunning(path.Names[2], transaction.Now);
    if (!after || isWholeRecord)
        Require(isRunning, "This week does not run.");
    if (!after)
    {
        if (before)
            LeaveRoom(transaction, weekFolder, userId, ReadTreeRecord<UserSnapshot>(before));
        return std::nullopt;
    }

    UserSnapshot user = ReadTreeRecord<UserSnapshot>(after);
    if (isWholeRecord)
    {
        CheckNewUser(user, week.Settings);
        // The write may be repeated when its answer was lost.
        if (before)
            return before;
        user.RoomId = JoinRoom(transaction, weekFolder, userId, user, week.Settings.RoomCapacity);
    }
    else
    {
        const auto old = ReadTreeRecord<UserSnapshot>(before);
        CheckChangedUser(old, user, isRunning, transaction.Options.IsTestMode);
        if (user.Score != old.Score || user.Name != old.Name || user.Avatar != old.Avatar)
            UpdateEntryInRoom(transaction, weekFolder, userId, user);
    }
    return Json::Parse(WriteRecord(user));
}
}
