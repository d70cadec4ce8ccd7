#pragma once

#include "base/dates/DateTime.h"
#include "game/tournament/leaderboard/LeaderboardRosterDocument.h"

class FirestoreProvider;
class MyDtTime;

// Keeps each long roster for an hour.
class LeaderboardDocuments : public Object
{
public:
    // Null if there is nothing to show.
    using Document = std::shared_ptr<const LeaderboardRosterDocument>;

    LeaderboardDocuments(FirestoreProvider& accounts, const MyDtTime& time) : _accounts(accounts), _time(time) {}

    static std::string PathOf(const std::string& interval, const std::string& region);
    bool IsCached(const std::string& path) const;
    Task<Document> GetLeaderboardDocument(std::string path);

private:
    struct FirestoreDocumentCache
    {
        DateTime LastUpdateDate;
        LeaderboardDocuments::Document Document;
    };

    FirestoreProvider& _accounts;
    const MyDtTime& _time;
    std::map<std::string, FirestoreDocumentCache> _cache;
};
