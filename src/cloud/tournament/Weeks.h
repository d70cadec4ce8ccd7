#pragma once

#include "cloud/Answers.h"
#include "cloud/database/Transaction.h"
#include "cloud/tournament/TournamentRecords.h"

namespace Cloud
{
// The name of the tournament's folder below "tree/".
std::string TournamentRoot(Transaction& transaction);

// The current state of the tournament.
struct Week
{
    TournamentSettingsSnapshot Settings;
    // Of the current week; nothing before the first.
    std::optional<WeekMetaSnapshot> Meta;

    // The tournament's own clock, in milliseconds since 1970.
    int64_t TournamentTime(DateTime now) const;
    bool IsRunning(const std::string& weekId, DateTime now) const;

    bool operator==(const Week&) const = default;
};

// The tournament's folder, "tree/<root>/", and what is stored in it.
std::string TournamentFolder(Transaction& transaction);
Week ReadWeek(Transaction& transaction, const std::string& folder);

// Finishes the week at its end, and opens the next one after the interval. Only one week is opened, however long no
// server was running.
Week WeekAt(Week week, DateTime now);
// Opens the next week when it is due, and deletes everything that belongs to the week before the previous one.
void AdvanceWeek(const Transact& transact);

// Lets the operator end the current week early.
Answer FinishWeekNow(Transaction& transaction);
}
