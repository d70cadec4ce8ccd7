#include "cloud/server/Postgres.h"

#include "base/text/Split.h"

#include <libpq-fe.h>
#include <unordered_map>
#include <utility>

namespace Cloud
{
namespace
{
class Postgres : public IDatabase
{
public:
    explicit Postgres(const std::string& address)
    {
        // Settings in the address override the ones before it. These timeouts notice that the database's machine is
        // gone; by default, the system would only check after two hours.
        const char* names[] = {"connect_timeout",
                               "tcp_user_timeout",
                               "keepalives_idle",
                               "keepalives_interval",
                               "client_encoding",
                               "dbname",
                               nullptr};
        const char* values[] = {"5", "8000", "4", "2", "UTF8", address.c_str(), nullptr};
        _handle.reset(PQconnectdbParams(names, values, true));
        if (PQstatus(_handle.get()) != CONNECTION_OK)
            throw DatabaseError("The database is out of reach, or it refuses the login.");
        PQsetNoticeProcessor(_handle.get(), [](void*, const char*) {}, nullptr);
        // Reading a small table as a whole would conflict with every write to it.
        Run("SET enable_seqscan = off");
        Run("SET jit = off");
        Run("SET statement_timeout = 9000");
        // When a server's machine is gone, the database would otherwise keep its locks for hours.
        Run("SET idle_in_transaction_session_timeout = 9000");
    }

    std::vector<SqlRow> Run(const char* statement, std::initializer_list<SqlValue> values = {}) override
    {
        std::vector<std::string> texts;
        std::vector<const char*> pointers;
        texts.reserve(values.size());
        for (const SqlValue& value : values)
        {
            if (const auto* text = std::get_if<std::string_view>(&value))
                pointers.push_back(texts.emplace_back(*text).c_str());
            else if (const auto* number = std::get_if<int64_t>(&value))
                pointers.push_back(texts.emplace_back(std::to_string(*number)).c_str());
            else
                pointers.push_back(nullptr);
        }
        return RowsOf(PQexecPrepared(
            _handle.get(), Prepare(statement).c_str(), int(pointers.size()), pointers.data(), nullptr, nullptr, 0));
    }

    void RunSchemaStatement(std::string_view statement) override
    {
        const std::string own =
            Replace(Replace(statement, "SERIAL", "BIGSERIAL PRIMARY KEY"), "TEXT", R"(TEXT COLLATE "C")");
        RowsOf(PQexec(_handle.get(), own.c_str()));
    }

    void Begin() override { Run("BEGIN ISOLATION LEVEL SERIALIZABLE"); }
    // After waiting for the lock of a table, a transaction sees what was written in the meantime; with other locks it
    // would not. Nobody writes to this table, so nobody else is held up.
    void BeginContested() override
    {
        Begin();
        Run("LOCK TABLE schema_number IN EXCLUSIVE MODE");
    }
    // The database itself combines the commits of several connections, and this way a conflict affects only one
    // request.
    size_t RequestsPerCommit() const override { return 1; }

    // This is not part of the transactions that write, where it would make all commits wait for each other. If a server
    // dies before it has told the others, their listeners see the changes when they ask again.
    DocumentChanges ExchangeChanges(const std::vector<std::string>& written) override
    {
        DocumentChanges changes;
        if (!std::exchange(_isListening, true))
        {
            Run("LISTEN tessarine_documents");
            changes.HasUnknownPaths = true;
        }
        if (!written.empty())
            Run("SELECT pg_notify('tessarine_documents', path) FROM unnest(string_to_array($1, chr(10))) AS path",
                {Join(written, "\n")});
        if (!PQconsumeInput(_handle.get()))
            throw DatabaseError("The connection to the database is lost.");
        while (PGnotify* notice = PQnotifies(_handle.get()))
        {
            if (notice->be_pid != PQbackendPID(_handle.get()))
                changes.Paths.emplace_back(notice->extra);
            PQfreemem(notice);
        }
        return changes;
    }
    TimeSpan ExchangeInterval() const override { return TimeSpan::FromMilliseconds(10); }

private:
    const std::string& Prepare(const char* statement)
    {
        if (const auto known = _names.find(statement); known != _names.end())
            return known->second;
        std::string name = "s" + std::to_string(_names.size());
        RowsOf(PQprepare(_handle.get(), name.c_str(), statement, 0, nullptr));
        return _names[statement] = std::move(name);
    }

    // Errors only contain a code, because the library's own messages name the host.
    static std::vector<SqlRow> RowsOf(PGresult* answer)
    {
        const std::unique_ptr<PGresult, decltype(&PQclear)> owner(answer, PQclear);
        if (PQresultStatus(answer) != PGRES_COMMAND_OK && PQresultStatus(answer) != PGRES_TUPLES_OK)
        {
            const char* field = PQresultErrorField(answer, PG_DIAG_SQLSTATE);
            const std::string state = field ? field : "08006";
            // A failed serialisation, a deadlock, or two transactions that have added the same row.
            if (state == "40001" || state == "40P01" || state == "23505")
                throw DatabaseConflict();
            throw DatabaseError("The database has reported the error " + state + ".");
        }
        std::vector<SqlRow> rows(size_t(PQntuples(answer)));
        for (int row = 0; row < PQntuples(answer); ++row)
            for (int column = 0; column < PQnfields(answer); ++column)
                rows[size_t(row)].emplace_back(PQgetvalue(answer, row, column));
        return rows;
    }

    std::unique_ptr<PGconn, decltype(&PQfinish)> _handle{nullptr, PQfinish};
    std::unordered_map<const char*, std::string> _names;
    bool _isListening = false;
};
}
}

std::unique_ptr<Cloud::IDatabase> OpenPostgres(const std::string& address, Cloud::MissingTables missing)
{
    auto database = std::make_unique<Cloud::Postgres>(address);
    const bool mayMake = missing == Cloud::MissingTables::Make;
    // When several servers start together, only one creates the tables. A running server never waits for this lock,
    // because its holder may be gone.
    if (mayMake)
        database->Run("SELECT pg_advisory_lock(8470)");
    Cloud::PrepareTables(*database, missing);
    if (mayMake)
        database->Run("SELECT pg_advisory_unlock(8470)");
    return database;
}
