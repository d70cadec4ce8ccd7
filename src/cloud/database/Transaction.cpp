#include "cloud/database/Transaction.h"

#include "cloud/Answers.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudTime.h"

namespace Cloud
{
std::string EndOfFolder(std::string folder)
{
    ++folder.back();
    return folder;
}

int64_t Transaction::NowMilliseconds() const
{
    return ToUnixMilliseconds(Now);
}

Document Transaction::Get(const std::string& path)
{
    auto rows = Run("SELECT revision, body FROM documents WHERE path = $1", {path});
    return rows.empty() ? Document() : Document{rows[0].Number(0), std::move(rows[0][1])};
}

int64_t Transaction::RevisionOf(const std::string& path)
{
    const auto rows = Run("SELECT revision FROM documents WHERE path = $1", {path});
    return rows.empty() ? 0 : rows[0].Number(0);
}

std::string SerializeDocument(const Json& body)
{
    std::string text = body.Write();
    if (text.size() > MaxCloudBytes)
        Refuse(CloudErrorCode::TooLarge, "A document has at most 1 MB.");
    if (!IsValidUtf8(text))
        Refuse(CloudErrorCode::BadRequest, "The document is not valid UTF-8.");
    return text;
}

int64_t Transaction::Store(const std::string& path, const std::optional<Json>& body)
{
    return StoreText(path, body ? SerializeDocument(*body) : "");
}

int64_t Transaction::StoreText(const std::string& path, const std::string& text)
{
    const auto written =
        !text.empty() ? Run("INSERT INTO documents VALUES ($1, 1, $2) ON CONFLICT (path) DO UPDATE"
                            " SET revision = documents.revision + 1, body = excluded.body"
                            " WHERE documents.body IS NULL OR documents.body <> excluded.body RETURNING revision",
                            {path, text})
                      : Run("UPDATE documents SET revision = revision + 1, body = NULL"
                            " WHERE path = $1 AND body IS NOT NULL RETURNING revision",
                            {path});
    if (written.empty())
        return RevisionOf(path);
    WrittenPaths.push_back(path);
    return written[0].Number(0);
}

void Transaction::Forget(const std::string& path)
{
    Run("DELETE FROM documents WHERE path = $1", {path});
    WrittenPaths.push_back(path);
}

std::vector<std::string> Transaction::PathsBelow(const std::string& folder)
{
    std::vector<std::string> paths;
    for (const SqlRow& row :
         Run("SELECT path FROM documents WHERE path >= $1 AND path < $2 ORDER BY path", {folder, EndOfFolder(folder)}))
        paths.push_back(row[0]);
    return paths;
}

bool Transaction::ForgetSome(const std::string& folder)
{
    const auto deleted =
        Run("DELETE FROM documents WHERE path IN"
            " (SELECT path FROM documents WHERE path >= $1 AND path < $2 ORDER BY path LIMIT 100) RETURNING path",
            {folder, EndOfFolder(folder)});
    for (const SqlRow& row : deleted)
        WrittenPaths.push_back(row[0]);
    return !deleted.empty();
}

std::optional<std::string> Transaction::PublishedValue(std::string_view key)
{
    // Read only when it has changed: every request for tournament or teams needs it, and it can be larger than all the
    // rest that they read.
    CachedConfiguration& known = _database.Configuration;
    for (const SqlRow& row :
         Run("SELECT revision, body FROM documents WHERE path = $1 AND revision <> $2",
             {ConfigurationPath, known.Revision}))
        known = {row.Number(0), row[1].empty() ? Json::Object() : Json::Parse(row[1])};
    const Json* value = known.Values.Find(key);
    return value && value->IsText() ? std::optional(value->AsText()) : std::nullopt;
}

void Transaction::AddJobMark(const std::string& job)
{
    if (Options.HasOtherPlayers)
        Run("INSERT INTO marks VALUES ($1)", {job});
}

bool Transaction::TakeJobMarks(const std::string& job)
{
    return !Run("DELETE FROM marks WHERE job = $1 RETURNING 1", {job}).empty();
}

std::string Transaction::FindJobMark(const std::string& beginning)
{
    const auto found =
        Run("SELECT job FROM marks WHERE job >= $1 AND job < $2 LIMIT 1", {beginning, EndOfFolder(beginning)});
    return found.empty() ? "" : found[0][0];
}

std::vector<SqlRow> RunAlone(const Transact& transact, const char* statement, std::initializer_list<SqlValue> values)
{
    std::vector<SqlRow> rows;
    transact([&](Transaction& transaction) { rows = transaction.Run(statement, values); });
    return rows;
}

void Transaction::CountCreationOrRefuse(size_t count)
{
    if (!MayCreate)
        Refuse(CloudErrorCode::TooMany, "This address has made too many users and documents today.");
    CreationsCount += count;
}
}
