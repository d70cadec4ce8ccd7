#pragma once

#include "cloud/accounts/Sessions.h"

namespace Cloud
{
enum class DocumentKind
{
    // Nobody may read or write it.
    Unknown,
    Configuration,
    Save,
    Team,
    // The list of teams or a leaderboard; only jobs write them.
    Roster,
    PassedLevels,
    TournamentSettings,
    WeekMeta,
    TournamentRoom,
    TournamentUser,
};

// The path of a document, which also determines what kind it is.
struct DocumentPath
{
    // Refuses the request when a name is not allowed in a path.
    explicit DocumentPath(std::string text);

    std::string Text;
    std::vector<std::string> Names;
    DocumentKind Kind;
};

// Whether the caller may read the document. Nobody may write what they may not read.
bool MayRead(Transaction& transaction, const Caller& caller, const DocumentPath& path);
}
