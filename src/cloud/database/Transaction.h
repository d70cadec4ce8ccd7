#pragma once

#include "base/json/Json.h"
#include "cloud/CloudOptions.h"
#include "cloud/database/IDatabase.h"

namespace Cloud
{
// A JSON object under a path, as it is stored.
struct Document
{
    // Increases with every change, even after a deletion; 0 when the document was never written.
    int64_t Revision = 0;
    // Empty when the document is missing.
    std::string Text;

    bool Exists() const { return !Text.empty(); }
    std::optional<Json> Body() const { return Exists() ? std::optional(Json::Parse(Text)) : std::nullopt; }
    std::string_view TextOrNull() const { return Exists() ? std::string_view(Text) : "null"; }
};

// What one request or job sees of the database, isolated from all others. After a conflict the work runs again, so it
// must not change anything else.
class Transaction
{
public:
    Transaction(IDatabase& database, const CloudOptions& options)
        : Options(options),
          Now(options.UtcNow()),
          _database(database)
    {
    }

    const CloudOptions& Options;
    const DateTime Now;
    int64_t NowMilliseconds() const;

    std::vector<SqlRow> Run(const char* statement, std::initializer_list<SqlValue> values = {})
    {
        return _database.Run(statement, values);
    }

    Document Get(const std::string& path);
    int64_t RevisionOf(const std::string& path);
    // Deletes the document when there is no body. Returns the revision, which stays the same when nothing has changed.
    int64_t Store(const std::string& path, const std::optional<Json>& body);
    int64_t StoreText(const std::string& path, const std::string& text);
    // Deletes the document together with its revision, so that a new one begins with revision 1.
    void Forget(const std::string& path);
    // The folder ends with "/".
    std::vector<std::string> PathsBelow(const std::string& folder);
    // Forgets up to a hundred documents of a folder. Returns whether there were any.
    bool ForgetSome(const std::string& folder);

    // A value of the remote configuration.
    std::optional<std::string> PublishedValue(std::string_view key);

    // AddJobMark leaves work for a job. TakeJobMarks removes it, and returns whether there was any.
    void AddJobMark(const std::string& job);
    bool TakeJobMarks(const std::string& job);
    // A mark that begins with this text; empty when there is none.
    std::string FindJobMark(const std::string& beginning);

    // False when the caller's address has created too many users and documents today.
    bool MayCreate = true;
    size_t CreationsCount = 0;
    void CountCreationOrRefuse(size_t count = 1);

    // The documents whose listeners have to be told.
    std::vector<std::string> WrittenPaths;

private:
    IDatabase& _database;
};

// Runs one transaction, and returns after its commit or throws. The cloud's own work is done in many short ones, so
// that no player waits for it.
using Transact = std::function<void(const std::function<void(Transaction&)>& work)>;
// Runs a single statement in a transaction of its own.
std::vector<SqlRow> RunAlone(
    const Transact& transact, const char* statement, std::initializer_list<SqlValue> values = {});

// The text in which a document is stored. Refuses a document that is too large or not valid UTF-8.
std::string SerializeDocument(const Json& body);

inline constexpr const char* ConfigurationPath = "config/values";

// The first text that sorts after everything in this folder.
std::string EndOfFolder(std::string folder);
}
