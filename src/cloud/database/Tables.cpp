#include "cloud/database/IDatabase.h"

namespace Cloud
{
namespace
{
constexpr int64_t SchemaNumber = 1;

constexpr const char* Schema[] = {
    // A deleted document keeps its revision but has no body. Bodies are stored as text, so that members keep their
    // order.
    "CREATE TABLE documents (path TEXT PRIMARY KEY, revision BIGINT NOT NULL, body TEXT)",

    "CREATE TABLE accounts (name_key TEXT PRIMARY KEY, name TEXT, user_id TEXT, phrase_hash TEXT)",
    // Anonymous users have no name. Times are milliseconds since 1970.
    "CREATE TABLE sessions (token_hash TEXT PRIMARY KEY, user_id TEXT, name TEXT, ended BIGINT)",
    "CREATE INDEX ended_sessions ON sessions (ended) WHERE ended IS NOT NULL",
    "CREATE TABLE plays_for (user_id TEXT, other_id TEXT, PRIMARY KEY (user_id, other_id))",

    // These three tables repeat a few values from the documents, so that finding them does not mean reading all
    // documents.
    ("CREATE TABLE ratings (user_id TEXT PRIMARY KEY, score BIGINT, month_score BIGINT, month TEXT, region TEXT,"
     " name TEXT, avatar TEXT)"),
    "CREATE TABLE open_teams (name TEXT PRIMARY KEY, members BIGINT, changed BIGINT, entry TEXT)",
    "CREATE TABLE rooms (folder TEXT, number BIGINT, players BIGINT, PRIMARY KEY (folder, number))",
    // Work for the jobs. Requests only add rows here, so that they never conflict with each other.
    "CREATE TABLE marks (job TEXT)",

    "CREATE TABLE reports (number SERIAL, id_hash TEXT UNIQUE, received BIGINT, size BIGINT, body TEXT)",
    "CREATE INDEX reports_by_age ON reports (received)",
    // Allows adding up the sizes without reading the reports.
    "CREATE INDEX report_sizes ON reports (number, size)",
};

// Changes that a database of an earlier version still needs. The earlier version must still work with them.
constexpr const char* Additions[] = {
    "CREATE INDEX IF NOT EXISTS free_places ON rooms (folder, players, number)",
    "DELETE FROM marks WHERE job IN ('leaderboards', 'reports')",
    "CREATE INDEX IF NOT EXISTS users_of_accounts ON accounts (user_id)",
    "CREATE INDEX IF NOT EXISTS users_of_sessions ON sessions (user_id)",
};
}

void PrepareTables(IDatabase& database, MissingTables missing)
{
    database.Begin();
    database.RunSchemaStatement("CREATE TABLE IF NOT EXISTS schema_number (number BIGINT)");
    const auto stored = database.Run("SELECT number FROM schema_number");
    if (!stored.empty() && stored[0].Number(0) > SchemaNumber)
        throw DatabaseError("The database was written by a newer version of this program.");
    if (stored.empty() && missing == MissingTables::Refuse)
        throw DatabaseError("This database does not contain the data of a server.");
    if (stored.empty())
    {
        for (const char* statement : Schema)
            database.RunSchemaStatement(statement);
        database.Run("INSERT INTO schema_number VALUES ($1)", {SchemaNumber});
    }
    database.Run("COMMIT");
    // Each statement runs alone; in one transaction they would conflict with players on other servers.
    if (missing == MissingTables::Make)
        for (const char* statement : Additions)
            database.RunSchemaStatement(statement);
}
}
