#include "cloud/leaderboards/Leaderboards.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudRecords.h"

#include <algorithm>
#include <map>

namespace Cloud
{
namespace
{
constexpr const char* LeaderboardsJob = "leaderboards";
constexpr size_t RosterSize = 100;

// A member of a section. Missing or null, either reads as the default; another type is an error.
template <class T>
T ValueIn(const Json& save, std::initializer_list<const char*> way)
{
    const Json* value = &save;
    for (const char* name : way)
    {
        value->Members();
        value = value->Find(name);
        if (!value || value->IsNull())
            return T();
    }
    return ReadExactly<T>(*value).value();
}

bool IsRegion(const std::string& text)
{
    const auto isLetter = [](char letter) { return (letter | 32) >= 'a' && (letter | 32) <= 'z'; };
    return !text.empty() && text.size() <= 32 && std::ranges::all_of(text, isLetter);
}

// The rows hold user id, score, region, name and avatar, the best first.
void StoreRosters(Transaction& transaction, const std::string& interval, const std::vector<SqlRow>& ranked)
{
    const std::string folder = "leaderboard/" + interval + "/rosters/";
    std::map<std::string, std::vector<const SqlRow*>> rosters;
    for (const SqlRow& row : ranked)
    {
        rosters[folder + "!global"].push_back(&row);
        if (!row[2].empty())
            rosters[folder + row[2]].push_back(&row);
    }
    for (const std::string& path : transaction.PathsBelow(folder))
        if (!rosters.contains(path))
            transaction.Store(path, std::nullopt);
    for (const auto& [path, rows] : rosters)
    {
        Json document = Json::Object();
        document.Set("Count", std::ssize(rows));
        Json& roster = document.Set("Roster", Json::Object());
        for (size_t place = 0; place < std::min(rows.size(), RosterSize); ++place)
        {
            const SqlRow& row = *rows[place];
            Json& entry = roster.Set(row[0], Json::Object());
            entry.Set("Name", Json::Parse(row[3]));
            entry.Set("Score", row.Number(1));
            entry.Set("Avatar", Json::Parse(row[4]));
        }
        transaction.Store(path, document);
    }
}
}

std::optional<Rating> RatingIn(const Json& save)
{
    try
    {
        const bool isParticipant = ValueIn<bool>(save, {"PlayerProgress", "Raiting", "IsParticipant"});
        const auto month = ValueIn<std::string>(save, {"PlayerProgress", "Raiting", "MonthCollection"});
        const auto region = ValueIn<std::string>(save, {"PlayerProgress", "Raiting", "Region"});
        const auto name = ValueIn<std::string>(save, {"Profile", "Name"});
        const Rating rating{
            ValueIn<int>(save, {"PlayerProgress", "Raiting", "RatingScore"}),
            ValueIn<int>(save, {"PlayerProgress", "Raiting", "RatingMonthScore"}),
            IsPlainName(month) ? month : "",
            IsRegion(region) ? region : "",
            Json(GetFirstUtf16Units(name, MaxPublicNameLength)).Write(),
            WriteRecord(ValueIn<PublicAvatar>(save, {"Profile", "Avatar"}))};
        return isParticipant && IsValidUtf8(name) ? std::optional(rating) : std::nullopt;
    }
    catch (const std::exception&)
    {
        return std::nullopt;
    }
}

void NoteRating(Transaction& transaction, const std::string& userId, const std::optional<Rating>& rating)
{
    transaction.Mark(LeaderboardsJob);
    if (!rating)
    {
        transaction.Run("DELETE FROM ratings WHERE user_id = $1", {userId});
        return;
    }
    transaction.Run(
        "INSERT INTO ratings VALUES ($1, $2, $3, $4, $5, $6, $7) ON CONFLICT (user_id) DO UPDATE"
        " SET score = $2, month_score = $3, month = $4, region = $5, name = $6, avatar = $7",
        {userId, rating->Score, rating->MonthScore, rating->Month, rating->Region, rating->Name, rating->Avatar});
}

void RebuildLeaderboards(Transaction& transaction)
{
    const std::string month = Format("{0:yyyy_MM}", transaction.Now);
    // Saves of a device whose clock is ahead belong to a month before it begins.
    const bool isMonthNew = !transaction.Get("leaderboard/" + month + "/rosters/!global").Exists();
    const bool hasChanged = transaction.TakeMarks(LeaderboardsJob);
    if (hasChanged)
        StoreRosters(
            transaction, "!all_time",
            transaction.Run("SELECT user_id, score, region, name, avatar FROM ratings WHERE score > 0 ORDER BY score "
                            "DESC, user_id"));
    if (hasChanged || isMonthNew)
        StoreRosters(
            transaction, month,
            transaction.Run(
                "SELECT user_id, month_score, region, name, avatar FROM ratings WHERE month_score > 0 AND month = $1"
                " ORDER BY month_score DESC, user_id",
                {month}));
}
}
