#include "cloud/tournament/Weeks.h"

#include "base/text/Format.h"
#include "base/text/Numbers.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudTime.h"
#include "cloud/tournament/Rooms.h"

namespace Cloud
{
namespace
{
// The first Sunday, 23:00, that is at least a day away.
DateTime EndOfWeek(DateTime opening)
{
    const DateTime earliest = opening.AddDays(1);
    const DateTime end = earliest.Date().AddDays((7 - int(earliest.DayOfWeek())) % 7).AddHours(23);
    return end < earliest ? end.AddDays(7) : end;
}

// "w1_20260302"
std::string NextWeekId(const std::string& lastId, DateTime opening)
{
    const auto last = lastId.empty() ? std::nullopt : TryParseInt(lastId.substr(1, lastId.find('_') - 1));
    return Format("w{0}_{1:yyyyMMdd}", int64_t(last.value_or(0)) + 1, opening);
}

void StoreMeta(Transaction& transaction, const std::string& folder, const std::string& id, const WeekMetaSnapshot& meta)
{
    transaction.Store(folder + id + "/!Meta", Json::Parse(WriteRecord(meta)));
}

void UpdateWeek(Transaction& transaction)
{
    const std::string folder = TournamentFolder(transaction);
    const Week before = ReadWeek(transaction, folder);
    const Week week = WeekAt(before, transaction.Now);
    if (week == before)
        return;
    StoreMeta(transaction, folder, week.Settings.CurrentWeekId, *week.Meta);
    if (week.Settings == before.Settings)
        return;
    // A new week follows the packaged rules, which may have changed.
    auto settings = ReadRecord<TournamentSettingsSnapshot>(transaction.Options.TournamentSettings);
    settings.CurrentWeekId = week.Settings.CurrentWeekId;
    settings.PreviousWeekId = week.Settings.PreviousWeekId;
    settings.Test_DateOffsetHours = week.Settings.Test_DateOffsetHours;
    transaction.Store(folder + "!Settings", Json::Parse(WriteRecord(settings)));
    // The old week is finished now, even if no server was running at its end: players can still collect its prizes.
    if (before.Meta)
        StoreMeta(transaction, folder, before.Settings.CurrentWeekId, {before.Meta->WeekEndTimestamp, true});
    if (!before.Settings.PreviousWeekId.empty())
        transaction.AddJobMark(folder + before.Settings.PreviousWeekId + "/");
}

// Returns whether there may be more to delete.
bool ForgetSomeOfOldWeek(Transaction& transaction)
{
    const std::string folder = transaction.FindJobMark("tree/");
    if (folder.empty() || transaction.ForgetSome(folder))
        return !folder.empty();
    ForgetRooms(transaction, folder);
    return transaction.TakeJobMarks(folder);
}
}

std::string TournamentRoot(Transaction& transaction)
{
    const auto published = transaction.PublishedValue("tournament_root_node_name");
    return published && IsValidPathName(*published) ? *published : "Tournament";
}

std::string TournamentFolder(Transaction& transaction)
{
    return "tree/" + TournamentRoot(transaction) + "/";
}

int64_t Week::TournamentTime(DateTime now) const
{
    return ToUnixMilliseconds(now) + int64_t(Settings.Test_DateOffsetHours) * 3600 * 1000;
}

bool Week::IsRunning(const std::string& weekId, DateTime now) const
{
    return Meta && weekId == Settings.CurrentWeekId && !Meta->IsFinished &&
           Meta->WeekEndTimestamp > TournamentTime(now);
}

Week ReadWeek(Transaction& transaction, const std::string& folder)
{
    const Document settings = transaction.Get(folder + "!Settings");
    Week week{ReadRecord<TournamentSettingsSnapshot>(
        settings.Exists() ? settings.Text : transaction.Options.TournamentSettings)};
    if (const Document meta = transaction.Get(folder + week.Settings.CurrentWeekId + "/!Meta"); meta.Exists())
        week.Meta = ReadRecord<WeekMetaSnapshot>(meta.Text);
    return week;
}

Week WeekAt(Week week, DateTime now)
{
    const int64_t time = week.TournamentTime(now);
    const DateTime opening = FromUnixMilliseconds(time);
    const int64_t end = ToUnixMilliseconds(EndOfWeek(opening));
    TournamentSettingsSnapshot& settings = week.Settings;
    if (week.Meta && time - int64_t(std::max(0, settings.WeekRecountIntervalSec)) * 1000 < week.Meta->WeekEndTimestamp)
    {
        week.Meta->IsFinished |= time >= week.Meta->WeekEndTimestamp;
        // If the clock was ahead for a moment, the week may have been given an end that is years away.
        week.Meta->WeekEndTimestamp = std::min(week.Meta->WeekEndTimestamp, end);
        return week;
    }
    settings.PreviousWeekId = std::exchange(settings.CurrentWeekId, NextWeekId(settings.CurrentWeekId, opening));
    week.Meta = WeekMetaSnapshot{end};
    return week;
}

void AdvanceWeek(const Transact& transact)
{
    transact(UpdateWeek);
    for (bool isMore = true; isMore;)
        transact([&](Transaction& transaction) { isMore = ForgetSomeOfOldWeek(transaction); });
}

Answer FinishWeekNow(Transaction& transaction)
{
    const std::string folder = TournamentFolder(transaction);
    const Week week = ReadWeek(transaction, folder);
    const std::string& id = week.Settings.CurrentWeekId;
    const bool isRunning = week.IsRunning(id, transaction.Now);
    if (isRunning)
        StoreMeta(transaction, folder, id, {week.TournamentTime(transaction.Now), true});
    return Answer().Add("week", id).Add("finished", isRunning);
}
}
