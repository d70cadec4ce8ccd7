#pragma once

#include "cloud/documents/DocumentPath.h"
#include "cloud/leaderboards/Leaderboards.h"
#include "cloud/teams/TeamRecords.h"

#include <algorithm>

namespace Cloud
{
enum class WriteKind
{
    Put,
    Delete,
    Update,
    Increment
};

// A request that changes one document.
class DocumentWrite
{
public:
    // What is wrong with the request itself is refused here, before it waits for the database.
    DocumentWrite(WriteKind kind, Json request);

    // Rights come first, so that a refusal shows nothing of the document; then the revision, then its content.
    Answer Apply(Transaction& transaction, const Caller& caller) const;
    // Who enters a week takes a place in the same room as everybody who enters just now.
    bool IsContested() const { return _kind == WriteKind::Put && _path.Kind == DocumentKind::TournamentUser; }

    // Others listen to it.
    bool IsShared() const { return _path.Kind == DocumentKind::Team || _path.Kind == DocumentKind::TournamentUser; }
    // However small, a write makes all who listen ask anew: 300 of them are all that an address may tell in a minute.
    size_t SharedBytes() const { return std::max(_whole ? _whole->Text.size() : 0, MaxCloudBytes / 30); }

private:
    // What replaces the one before. Whatever takes time is done before its transaction, because with SQLite one thread
    // writes for all players: saves are the most frequent writes, and a team may have a long chat.
    struct WholeDocument
    {
        std::string Text;
        // Of a save.
        std::optional<Rating> Ranked;
        // Nothing when it has other fields than a team.
        std::optional<TeamRecord> Team;
    };

    void CheckRights(Transaction& transaction, const Caller& caller) const;
    static Answer Conflict(const Document& stored);
    Answer StoreSave(Transaction& transaction, const Document& stored) const;
    Answer StoreTeam(Transaction& transaction, const Caller& caller, const Document& stored) const;
    // Nothing when it is deleted.
    std::optional<Json> NewBody(const Document& stored) const;

    WriteKind _kind;
    Json _request;
    DocumentPath _path;
    std::optional<int64_t> _revision;
    std::optional<WholeDocument> _whole;
};

// Past all rules, with what follows from it for rosters and rooms.
int64_t WriteDocument(Transaction& transaction, const DocumentPath& path, const std::optional<Json>& body);
}
