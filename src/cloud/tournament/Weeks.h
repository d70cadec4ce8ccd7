#pragma once

#include "cloud/Answers.h"
#include "cloud/database/Transaction.h"
#include "cloud/tournament/TournamentRecords.h"

namespace Cloud
{
// The name under which the tournament lies in the tree.
std::string TournamentRoot(Transaction& transaction);

// Where the tournament stands.
struct Week
{
    TournamentSettingsSnapshot Settings;
    // Of the current week; nothing before the first.
    std::optional<WeekMetaSnapshot> Meta;

    // The tournament's own clock, in milliseconds since 1970.
    int64_t TimeAt(DateTime now) const;
    bool IsRunning(const std::string& weekId, DateTime now) const;

    bool operator==(const Week&) const = default;
};

// "tree/<root>/", and what is stored there.
std::string TournamentFolder(Transaction& transaction);
Week ReadWeek(Transaction& transaction, const std::string& folder);

// Finishes the week at its end, and opens the next after the interval: just one, however long no server ran.
Week WeekAt(Week week, DateTime now);
// Whatever belongs to the week before the last goes.
void TurnWeek(const Transact& transact);

// For the operator.
Answer FinishWeekNow(Transaction& transaction);
}
