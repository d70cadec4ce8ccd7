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
    // Of teams or of a leaderboard; jobs write them.
    Roster,
    PassedLevels,
    TournamentSettings,
    WeekMeta,
    TournamentRoom,
    TournamentUser,
};

// Where a document lies, and so what it is.
struct DocumentPath
{
    // A name that may not stand in a path makes a bad request.
    explicit DocumentPath(std::string text);

    std::string Text;
    std::vector<std::string> Names;
    DocumentKind Kind;
};

// Who may read a document at all. Nobody may write what he may not read.
bool MayRead(Transaction& transaction, const Caller& caller, const DocumentPath& path);
}
