#include "cloud/reports/Reports.h"

#include "base/hashes/Gzip.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/Answers.h"
#include "cloud/CloudNames.h"

namespace Cloud
{
namespace
{
constexpr const char* ReportsJob = "reports";
constexpr size_t MaxUnpackedBytes = 4 * MaxCloudBytes;
constexpr int64_t KeptMilliseconds = int64_t(30) * 24 * 3600 * 1000;
constexpr int64_t MaxKeptReports = 1'000'000;
constexpr int64_t MaxKeptBytes = int64_t(1) << 30;

Json Unpack(const std::string& body, const std::function<void(size_t)>& countUnpacked)
{
    std::string unpacked;
    const bool isPacked = body.starts_with("\x1f\x8b");
    try
    {
        if (isPacked)
            countUnpacked((unpacked = Gunzip(body, MaxUnpackedBytes)).size());
        return Json::Parse(isPacked ? unpacked : body);
    }
    catch (const FormatError&)
    {
        if (isPacked && unpacked.empty())
            countUnpacked(MaxUnpackedBytes);
        Refuse(CloudErrorCode::BadRequest, "The body is no JSON of at most 4 MB, plain or in gzip.");
    }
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
    std::vector<Report> reports;
    for (const Json& item : document.Items())
        if (auto report = ReadReport(item))
            reports.push_back(std::move(*report));
    return reports;
}

int StoreReports(Transaction& transaction, const std::vector<Report>& reports)
{
    size_t count = 0;
    for (const Report& report : reports)
        count += transaction
                     .Run(
                         "INSERT INTO reports (id_hash, received, size, body) VALUES ($1, $2, $3, $4)"
                         " ON CONFLICT DO NOTHING RETURNING 1",
                         {report.IdHash, transaction.NowMilliseconds(), std::ssize(report.Text), report.Text})
                     .size();
    if (count > 0)
        transaction.Mark(ReportsJob);
    return int(count);
}

void ForgetOldReports(Transaction& transaction)
{
    transaction.Run("DELETE FROM reports WHERE received < $1", {transaction.NowMilliseconds() - KeptMilliseconds});
    if (!transaction.TakeMarks(ReportsJob))
        return;
    transaction.Run(
        "DELETE FROM reports WHERE number <= (SELECT MAX(number) FROM (SELECT number,"
        " ROW_NUMBER() OVER (ORDER BY number DESC) AS place, SUM(size) OVER (ORDER BY number DESC) AS bytes"
        " FROM reports) AS newest WHERE place > $1 OR bytes > $2)",
        {MaxKeptReports, MaxKeptBytes});
}
}
