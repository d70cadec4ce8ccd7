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

// All values of a row as texts; NULL is the empty one.
struct SqlRow : std::vector<std::string>
{
    int64_t Number(size_t column) const { return std::stoll(at(column)); }
};

// One plain sentence without the address of the database. The connection is not used again.
struct DatabaseError : std::runtime_error
{
    using runtime_error::runtime_error;
};

// There is no room to write. The transaction has ended, and the connection still reads: a new one might find no room.
struct DatabaseFull : DatabaseError
{
    using DatabaseError::DatabaseError;
};

// Another transaction was faster; this one may be repeated.
struct DatabaseConflict : DatabaseError
{
    DatabaseConflict() : DatabaseError("Too many requests want the same data.") {}
};

// What other processes have written.
struct DatabaseNews
{
    std::vector<std::string> Paths;
    // Nobody knows what.
    bool IsAnything = false;
};

// The remote configuration as a connection has last read it.
struct KnownConfiguration
{
    int64_t Revision = 0;
    Json Values = Json::Object();
};

// One connection, used by one thread.
class IDatabase
{
public:
    virtual ~IDatabase() = default;

    KnownConfiguration Configuration;

    // The statement is a literal with $1, $2 …; it is prepared once.
    virtual std::vector<SqlRow> Run(const char* statement, std::initializer_list<SqlValue> values = {}) = 0;
    // Makes a table or an index, with the types TEXT (sorted by bytes), BIGINT and SERIAL (a rising primary key).
    virtual void Define(std::string_view statement) = 0;
    // A transaction that behaves as if it were alone. "COMMIT" or "ROLLBACK" ends it.
    virtual void Begin() = 0;
    // The same for contested jobs: of several servers one at a time.
    virtual void BeginContested() { Begin(); }
    // How many waiting requests may share one commit.
    virtual size_t RequestsPerCommit() const = 0;

    // Tells other processes what this one has written, and hears the same of them.
    virtual DatabaseNews ExchangeNews(const std::vector<std::string>& written) = 0;
    virtual TimeSpan NewsInterval() const = 0;
};

enum class MissingTables
{
    Make,
    Refuse
};

// Of a newer program they are left as they are, and it fails.
void PrepareTables(IDatabase& database, MissingTables missing);
}
