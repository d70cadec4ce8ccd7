#pragma once

#include "base/dates/TimeSpan.h"
#include "base/json/Json.h"

#include <initializer_list>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace Cloud
{
using SqlValue = std::variant<std::monostate, int64_t, std::string_view>;

// The values of a row as texts; NULL is an empty text.
struct SqlRow : std::vector<std::string>
{
    int64_t Number(size_t column) const { return std::stoll(at(column)); }
};

// Its text is one plain sentence that does not contain the database's address. The connection is not used again.
struct DatabaseError : std::runtime_error
{
    using runtime_error::runtime_error;
};

// There is no space left to write. The transaction has ended, but the connection is kept for reading, because a new one
// might not find enough space to open.
struct DatabaseFull : DatabaseError
{
    using DatabaseError::DatabaseError;
};

// Another transaction has changed the same data first; this one can be repeated.
struct DatabaseConflict : DatabaseError
{
    DatabaseConflict() : DatabaseError("Too many requests want the same data.") {}
};

// Which documents were written, by this process or others.
struct DocumentChanges
{
    std::vector<std::string> Paths;
    // Anything may have been written; the paths are not known.
    bool HasUnknownPaths = false;
};

// The remote configuration as a connection has last read it.
struct CachedConfiguration
{
    int64_t Revision = 0;
    Json Values = Json::Object();
};

// One connection, used by one thread.
class IDatabase
{
public:
    virtual ~IDatabase() = default;

    CachedConfiguration Configuration;

    // The statement must be a string literal with placeholders $1, $2 …; it is prepared only once.
    virtual std::vector<SqlRow> Run(const char* statement, std::initializer_list<SqlValue> values = {}) = 0;
    // Creates a table or an index, with the types TEXT (sorted by bytes), BIGINT and SERIAL (an ascending primary key).
    virtual void RunSchemaStatement(std::string_view statement) = 0;
    // Begins a transaction that is isolated from all others. Running "COMMIT" or "ROLLBACK" ends it.
    virtual void Begin() = 0;
    // Begins a transaction for contested jobs, which only one server at a time can run.
    virtual void BeginContested() { Begin(); }
    // How many waiting requests may share one commit.
    virtual size_t RequestsPerCommit() const = 0;

    // Tells other processes which documents this one has written, and returns which ones they have written.
    virtual DocumentChanges ExchangeChanges(const std::vector<std::string>& written) = 0;
    virtual TimeSpan ExchangeInterval() const = 0;
};

enum class MissingTables
{
    Make,
    Refuse
};

// Throws when the tables were made by a newer version of the program, and leaves them unchanged.
void PrepareTables(IDatabase& database, MissingTables missing);
}
