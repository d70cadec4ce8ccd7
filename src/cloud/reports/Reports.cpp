#include "cloud/reports/Reports.h"

#include "base/hashes/Gzip.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/Answers.h"
#include "cloud/CloudNames.h"

#include <limits>

namespace Cloud
{
namespace
{
// A game sends at most 50 KB at once, except for a single record, which can be of any size.
constexpr size_t MaxBytes = 256 * 1024;
constexpr size_t MaxRecords = 250;
constexpr int64_t KeptMilliseconds = int64_t(30) * 24 * 3600 * 1000;
constexpr int64_t MaxKeptReports = 1'000'000;
constexpr int64_t MaxKeptBytes = int64_t(1) << 30;
// With a database file everybody waits while reports are deleted, so this is done in small portions.
constexpr int64_t MaxForgottenBytes = 1 << 20;

Json Unpack(const std::string& body, const std::function<void(size_t)>& countUnpacked)
{
    const bool isPacked = IsGzip(body);
    try
    {
        const std::string text = isPacked ? Gunzip(body, MaxBytes) : body;
        if (isPacked)
            countUnpacked(text.size());
        if (text.size() <= MaxBytes)
            return ParseUntrusted(text);
    }
    catch (const FormatError&)
    {
        countUnpacked(MaxBytes);
    }
    Refuse(CloudErrorCode::BadRequest, "The body is no JSON of at most 256 KB, plain or in gzip.");
}

std::optional<Report> ReadReport(const Json& record)
{
    const Json* data = record.Find("main_data");
    const Json* id = data ? data->Find("event_id") : record.Find("event_id");
    if (!id || !id->IsText() || id->AsText().empty())
        return std::nullopt;
    Report report{Fingerprint(id->AsText()), record.Write()};
    return IsValidUtf8(report.Text) ? std::optional(std::move(report)) : std::nullopt;
}

// Deletes some of the oldest reports that arrived before this time. Returns their sizes; none when nothing is left.
std::vector<SqlRow> ForgetSomeReports(const Transact& transact, int64_t before)
{
    return RunAlone(
        transact,
        "DELETE FROM reports WHERE number IN (SELECT number FROM"
        " (SELECT number, SUM(size) OVER (ORDER BY received, number) - size AS older FROM"
        " (SELECT number, received, size FROM reports WHERE received < $1 ORDER BY received LIMIT 500) AS oldest)"
        " AS portion WHERE older < $2) RETURNING size",
        {before, MaxForgottenBytes});
}
}

std::vector<Report> ReadReports(const std::string& body, const std::function<void(size_t)>& countUnpacked)
{
    const Json document = Unpack(body, countUnpacked);
    if (!document.IsArray())
    {
        if (const auto report = ReadReport(document))
            return {*report};
        Refuse(CloudErrorCode::BadRequest, "The record has no \"event_id\".");
    }
    if (document.Items().size() > MaxRecords)
        Refuse(CloudErrorCode::BadRequest, "One request brings at most 250 records.");
    std::vector<Report> reports;
    for (const Json& item : document.Items())
        if (auto report = ReadReport(item))
            reports.push_back(std::move(*report));
    return reports;
}

int StoreReports(Transaction& transaction, const std::vector<Report>& reports)
{
    Json rows = Json::Object();
    for (const Report& report : reports)
    {
        Json row = Json::Object();
        row.Set("size", std::ssize(report.Text));
        row.Set("text", report.Text);
        rows.Set(report.IdHash, std::move(row));
    }
    // One statement for all reports, because each statement may have to travel to another machine and back.
    return int(
        transaction
            .Run(
                "INSERT INTO reports (id_hash, received, size, body)"
                " SELECT key, $1, CAST(value ->> 'size' AS BIGINT), value ->> 'text' FROM json_each($2) AS report"
                " WHERE true ON CONFLICT DO NOTHING RETURNING 1",
                {transaction.NowMilliseconds(), rows.Write()})
            .size());
}

void ForEachReport(Transaction& transaction, const std::function<void(const std::string&)>& visit)
{
    std::vector<SqlRow> rows;
    do
    {
        const int64_t last = rows.empty() ? -1 : rows.back().Number(0);
        rows = transaction.Run("SELECT number, body FROM reports WHERE number > $1 ORDER BY number LIMIT 100", {last});
        for (const SqlRow& row : rows)
            visit(row[1]);
    } while (!rows.empty());
}

void ForgetOldReports(const Transact& transact)
{
    int64_t now = 0;
    transact([&](Transaction& transaction) { now = transaction.NowMilliseconds(); });
    while (!ForgetSomeReports(transact, now - KeptMilliseconds).empty())
        ;

    int64_t records = -MaxKeptReports;
    int64_t bytes = -MaxKeptBytes;
    int64_t last = 0;
    do
    {
        const SqlRow portion = RunAlone(
            transact,
            "SELECT COUNT(*), COALESCE(SUM(size), 0), COALESCE(MAX(number), 0) FROM"
            " (SELECT number, size FROM reports WHERE number > $1 ORDER BY number LIMIT 50000) AS portion",
            {last})[0];
        records += portion.Number(0);
        bytes += portion.Number(1);
        last = portion.Number(2);
    } while (last > 0);
    while (records > 0 || bytes > 0)
    {
        const auto oldest = ForgetSomeReports(transact, std::numeric_limits<int64_t>::max());
        if (oldest.empty())
            return;
        records -= std::ssize(oldest);
        for (const SqlRow& report : oldest)
            bytes -= report.Number(0);
    }
}
}
