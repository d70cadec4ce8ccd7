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
    // Refuses a faulty request right away, before it waits for the database.
    DocumentWrite(WriteKind kind, Json request);

    // Checks the rights first, so that a refusal reveals nothing about the document; then the revision, then the
    // content.
    Answer Apply(Transaction& transaction, const Caller& caller) const;
    // Players who enter a tournament week at the same time compete for places in the same room.
    bool IsContested() const { return _kind == WriteKind::Put && _path.Kind == DocumentKind::TournamentUser; }

    // Whether the write changes a document that other players listen to: a team or a tournament room.
    bool IsShared() const { return _path.Kind == DocumentKind::Team || _path.Kind == DocumentKind::TournamentUser; }
    // What the write uses of Allowance::SharedBytes. Even a small one makes all listeners ask again, so an address can
    // do at most 300 in a minute.
    size_t SharedBytes() const { return std::max(_whole ? _whole->Text.size() : 0, MaxCloudBytes / 30); }

private:
    // A save or team that replaces the stored one. Its text and values are prepared before the transaction, because
    // with a database file one thread writes for all players.
    struct WholeDocument
    {
        std::string Text;
        // Only for a save whose player is ranked.
        std::optional<Rating> PlayerRating;
        // Nothing when the fields are not exactly those of a team.
        std::optional<TeamRecord> Team;
    };

    void CheckRights(Transaction& transaction, const Caller& caller) const;
    static Answer Conflict(const Document& stored);
    Answer StoreSave(Transaction& transaction, const Document& stored) const;
    Answer StoreTeam(Transaction& transaction, const Caller& caller, const Document& stored) const;
    // Nothing when the document is to be deleted.
    std::optional<Json> NewBody(const Document& stored) const;

    WriteKind _kind;
    Json _request;
    DocumentPath _path;
    std::optional<int64_t> _revision;
    std::optional<WholeDocument> _whole;
};

// Ignores all rules, but keeps the data for rosters and rooms up to date.
int64_t WriteDocument(Transaction& transaction, const DocumentPath& path, const std::optional<Json>& body);

// Deletes the accounts whose save the operator has deleted, or a server of an earlier version. Looks for them in small
// portions, because with a database file everybody waits meanwhile.
void FinishDeletions(const Transact& transact);
}
