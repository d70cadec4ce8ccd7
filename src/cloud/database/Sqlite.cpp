#include "cloud/database/Sqlite.h"

#include "base/text/Split.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>
#include <unordered_map>
#include <utility>

namespace Cloud
{
namespace
{
class Sqlite : public IDatabase
{
public:
    explicit Sqlite(const std::string& name)
    {
        sqlite3* handle = nullptr;
        const int result = sqlite3_open_v2(name.c_str(), &handle, SQLITE_OPEN_READWRITE | SQLITE_OPEN_NOMUTEX, nullptr);
        _handle.reset(handle);
        Check(result);
        // Waits for locks, because the operator's commands write while the server runs.
        sqlite3_busy_timeout(handle, 5000);
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = FULL");
    }

    std::vector<SqlRow> Run(const char* statement, std::initializer_list<SqlValue> values = {}) override
    {
        sqlite3_stmt* prepared = Prepare(statement);
        int place = 0;
        for (const SqlValue& value : values)
            Bind(prepared, ++place, value);
        std::vector<SqlRow> rows;
        int result = 0;
        while ((result = sqlite3_step(prepared)) == SQLITE_ROW)
            rows.push_back(ReadRow(prepared));
        sqlite3_reset(prepared);
        if (result == SQLITE_FULL)
            sqlite3_exec(_handle.get(), "ROLLBACK", nullptr, nullptr, nullptr);
        Check(result == SQLITE_DONE ? SQLITE_OK : result);
        return rows;
    }

    void RunSchemaStatement(std::string_view statement) override
    {
        const std::string own = Replace(statement, "SERIAL", "INTEGER PRIMARY KEY");
        Check(sqlite3_exec(_handle.get(), own.c_str(), nullptr, nullptr, nullptr));
    }

    void Begin() override { Run("BEGIN IMMEDIATE"); }
    // The disk takes as long for a commit of many requests as for one.
    size_t RequestsPerCommit() const override { return 64; }

    DocumentChanges ExchangeChanges(const std::vector<std::string>&) override
    {
        // What is written to a deleted file is lost when the process ends. After this error, a new connection opens the
        // file that exists now.
        int hasMoved = 0;
        sqlite3_file_control(_handle.get(), nullptr, SQLITE_FCNTL_HAS_MOVED, &hasMoved);
        if (hasMoved)
            throw DatabaseError("The database file was replaced or deleted.");
        const int64_t version = Run("PRAGMA data_version")[0].Number(0);
        return {.HasUnknownPaths = std::exchange(_version, version) != version};
    }
    TimeSpan ExchangeInterval() const override { return TimeSpan::FromSeconds(1); }

private:
    using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;

    static void Check(int result)
    {
        if (result == SQLITE_OK)
            return;
        const std::string trouble = std::string("The database file cannot be used: ") + sqlite3_errstr(result) + ".";
        result == SQLITE_FULL ? throw DatabaseFull(trouble) : throw DatabaseError(trouble);
    }

    sqlite3_stmt* Prepare(const char* statement)
    {
        if (const auto known = _statements.find(statement); known != _statements.end())
            return known->second.get();
        sqlite3_stmt* prepared = nullptr;
        Check(sqlite3_prepare_v2(_handle.get(), Replace(statement, "$", "?").c_str(), -1, &prepared, nullptr));
        return _statements.emplace(statement, Statement(prepared, sqlite3_finalize)).first->second.get();
    }

    static void Bind(sqlite3_stmt* statement, int place, const SqlValue& value)
    {
        if (const auto* text = std::get_if<std::string_view>(&value))
            Check(sqlite3_bind_text(statement, place, text->empty() ? "" : text->data(), int(text->size()), nullptr));
        else if (const auto* number = std::get_if<int64_t>(&value))
            Check(sqlite3_bind_int64(statement, place, *number));
        else
            Check(sqlite3_bind_null(statement, place));
    }

    static SqlRow ReadRow(sqlite3_stmt* statement)
    {
        SqlRow row;
        for (int column = 0; column < sqlite3_column_count(statement); ++column)
        {
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
            row.emplace_back(text ? text : "", size_t(sqlite3_column_bytes(statement, column)));
        }
        return row;
    }

    // Declared first: it is closed after its statements.
    std::unique_ptr<sqlite3, decltype(&sqlite3_close)> _handle{nullptr, sqlite3_close};
    std::unordered_map<const char*, Statement> _statements;
    int64_t _version = -1;
};

// Creates a file that only its owner may read. An existing file is not opened here, because closing it would release
// all locks that the process has on it.
void CreateForOwner(const std::filesystem::path& file)
{
    std::error_code error;
    std::filesystem::create_directories(file.parent_path(), error);
    if (const int handle = open(file.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0600); handle >= 0)
        close(handle);
}
}
}

std::unique_ptr<Cloud::IDatabase> OpenSqlite(const std::filesystem::path& file, Cloud::MissingTables missing)
{
    if (missing == Cloud::MissingTables::Refuse && !std::filesystem::exists(file))
        throw Cloud::DatabaseError("There is no database in " + file.parent_path().string() + ".");
    if (!file.empty())
        Cloud::CreateForOwner(file);
    auto database = std::make_unique<Cloud::Sqlite>(file.empty() ? ":memory:" : file.string());
    Cloud::PrepareTables(*database, missing);
    return database;
}
