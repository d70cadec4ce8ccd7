#include "cloud/leaderboards/Leaderboards.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudRecords.h"

#include <algorithm>
#include <map>
#include <set>

namespace Cloud
{
namespace
{
const std::string AllTime = "!all_time";
constexpr size_t RosterSize = 100;
constexpr size_t RostersAtOnce = 10;

// Finds a value of a save by the names that lead to it. When one is missing or null, the result is the default; another
// type is an error.
template <class T>
T ValueIn(const Json& save, std::initializer_list<const char*> path)
{
    const Json* value = &save;
    for (const char* name : path)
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

struct Place
{
    int64_t Score;
    std::string UserId;
    // Both as JSON.
    std::string Name;
    std::string Avatar;

    bool operator<(const Place& other) const
    {
        return Score != other.Score ? Score > other.Score : UserId < other.UserId;
    }
};

struct Roster
{
    int64_t Count = 0;
    std::set<Place> Best;

    void Add(const Place& place)
    {
        ++Count;
        if (Best.size() == RosterSize && !(place < *Best.rbegin()))
            return;
        Best.insert(place);
        if (Best.size() > RosterSize)
            Best.erase(std::prev(Best.end()));
    }

    // Nothing when no player is left.
    std::optional<Json> Document() const
    {
        if (Count == 0)
            return std::nullopt;
        Json document = Json::Object();
        document.Set("Count", Count);
        Json& roster = document.Set("Roster", Json::Object());
        for (const Place& place : Best)
        {
            Json& entry = roster.Set(place.UserId, Json::Object());
            entry.Set("Name", Json::Parse(place.Name));
            entry.Set("Score", place.Score);
            entry.Set("Avatar", Json::Parse(place.Avatar));
        }
        return document;
    }
};

std::string RostersFolder(const std::string& interval)
{
    return "leaderboard/" + interval + "/rosters/";
}

// Returns the rosters by path. Every player is read exactly once, so nobody is missing or listed twice, however many
// games are saved in the meantime.
std::map<std::string, Roster> GatherRosters(const Transact& transact, const std::string& month)
{
    std::map<std::string, Roster> rosters;
    const auto add = [&](const std::string& interval, const std::string& region, const Place& place)
    {
        if (place.Score <= 0)
            return;
        rosters[RostersFolder(interval) + "!global"].Add(place);
        if (!region.empty())
            rosters[RostersFolder(interval) + region].Add(place);
    };
    for (std::string last;;)
    {
        const auto players = RunAlone(
            transact,
            "SELECT user_id, score, month_score, month, region, name, avatar FROM ratings"
            " WHERE user_id > $1 ORDER BY user_id LIMIT 500",
            {last});
        if (players.empty())
            return rosters;
        last = players.back()[0];
        for (const SqlRow& row : players)
        {
            add(AllTime, row[4], {row.Number(1), row[0], row[5], row[6]});
            if (row[3] == month)
                add(month, row[4], {row.Number(2), row[0], row[5], row[6]});
        }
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
            IsValidPathName(month) ? month : "",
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

void UpdateRating(Transaction& transaction, const std::string& userId, const std::optional<Rating>& rating)
{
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

void RebuildLeaderboards(const Transact& transact)
{
    std::string month;
    transact([&](Transaction& transaction) { month = Format("{0:yyyy_MM}", transaction.Now); });
    std::map<std::string, Roster> rosters = GatherRosters(transact, month);
    // Lists without players are deleted, and so are those of past months: no game shows them any more.
    transact(
        [&](Transaction& transaction)
        {
            for (const std::string& path : transaction.PathsBelow("leaderboard/"))
                rosters.try_emplace(path);
        });
    while (!rosters.empty())
    {
        auto end = rosters.begin();
        transact(
            [&](Transaction& transaction)
            {
                end = rosters.begin();
                for (size_t i = 0; i < RostersAtOnce && end != rosters.end(); ++i, ++end)
                    if (const auto document = end->second.Document())
                        transaction.Store(end->first, document);
                    else
                        transaction.Forget(end->first);
            });
        rosters.erase(rosters.begin(), end);
    }
}
}
