#include "game/tournament/leaderboard/LeaderboardDocuments.h"

#include "base/text/Format.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreConst.h"
#include "game/account/FirestoreProvider.h"
#include "kit/time/MyDtTime.h"

namespace
{
constexpr const char* DocumentPathTemplate = "{0}/{1}/{2}/{3}";
constexpr double DocumentUpdateIntervalMin = 60;
// For a list that has room for everybody, or is still empty: friends on a small server compare themselves there. The
// server does not change it more often.
constexpr double ShortUpdateIntervalMin = 0.5;
}

std::string LeaderboardDocuments::PathOf(const std::string& interval, const std::string& region)
{
    return Format(
        DocumentPathTemplate, FirestoreConst::LeaderboardCollectionName, interval, FirestoreConst::RosterCollectionName,
        region);
}

bool LeaderboardDocuments::IsCached(const std::string& path) const
{
    const auto found = _cache.find(path);
    if (found == _cache.end())
        return false;
    const auto& [date, document] = found->second;
    const bool isShort = !document || document->Count <= int64_t(document->Roster.Count());
    return _time.Since(date) < TimeSpan::FromMinutes(isShort ? ShortUpdateIntervalMin : DocumentUpdateIntervalMin);
}

Task<LeaderboardDocuments::Document> LeaderboardDocuments::GetLeaderboardDocument(std::string path)
{
    if (IsCached(path))
        co_return _cache[path].Document;
    Document result;
    try
    {
        const auto document = _accounts.FirestoreController().Bind<LeaderboardRosterDocument>(path);
        co_await document->Read();
        if (document->Count > 0 && !document->Roster.IsEmpty())
            result = document;
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
    }
    _cache[path] = {_time.UtcNow(), result};
    co_return result;
}
