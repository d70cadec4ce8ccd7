#pragma once

#include "base/json/Json.h"
#include "cloud/CloudOptions.h"
#include "cloud/database/IDatabase.h"

namespace Cloud
{
// A JSON object under a path, as it is stored.
struct Document
{
    // Rises with each change, also across a deletion; 0 was never written.
    int64_t Revision = 0;
    // Empty when the document is missing.
    std::string Text;

    bool Exists() const { return !Text.empty(); }
    std::optional<Json> Body() const { return Exists() ? std::optional(Json::Parse(Text)) : std::nullopt; }
    std::string_view TextOrNull() const { return Exists() ? std::string_view(Text) : "null"; }
};

// What one request or job sees of the database, as if it were alone. It may be run again after a conflict, so it
// changes nothing outside.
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
    // Nothing deletes it. Answers the revision, which stays when the document is the same as before.
    int64_t Store(const std::string& path, const std::optional<Json>& body);
    int64_t StoreText(const std::string& path, const std::string& text);
    // Leaves no trace, so that the next one begins with revision 1.
    void Forget(const std::string& path);
    // The folder ends with "/".
    std::vector<std::string> PathsBelow(const std::string& folder);
    // The same with a hundred of them. Answers whether there were any.
    bool ForgetSome(const std::string& folder);

    // A value of the remote configuration.
    std::optional<std::string> Published(std::string_view key);

    // Leaves work for a job, and takes it.
    void Mark(const std::string& job);
    bool TakeMarks(const std::string& job);
    // One whose name begins so; empty without any.
    std::string FindMark(const std::string& beginning);

    // Each address may only make so many users and documents.
    bool MayCreate = true;
    size_t CreationsCount = 0;
    void NoteCreation(size_t count = 1);

    // For the listeners.
    std::vector<std::string> WrittenPaths;

private:
    IDatabase& _database;
};

// Runs one transaction, and returns after its commit or throws. The cloud's own work is done in many short ones, so
// that no player waits for it.
using Transact = std::function<void(const std::function<void(Transaction&)>& work)>;
// One that is a single statement.
std::vector<SqlRow> RunAlone(
    const Transact& transact, const char* statement, std::initializer_list<SqlValue> values = {});

// As a document is stored; one that is too large or holds half a letter is refused.
std::string WriteDocumentText(const Json& body);

inline constexpr const char* ConfigurationPath = "config/values";

// The first text that sorts behind all that begin so.
std::string EndOfFolder(std::string folder);
}
