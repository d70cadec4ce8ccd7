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
        // What the address says counts over the values before it. Whoever waits for an answer from a machine that is
        // gone only learns it by asking whether it is still there; left to itself, the system does so after two hours.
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
            throw DatabaseError("The database is out of reach, or it does not let this server in.");
        PQsetNoticeProcessor(
            _handle.get(), [](void*, const char*) {}, nullptr);
        // Who reads a small table whole is in conflict with everybody who writes to it.
        Run("SET enable_seqscan = off");
        Run("SET jit = off");
        Run("SET statement_timeout = 9000");
        // For hours the database would not notice that a server's machine is gone, and keep what that one had locked.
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

    void Define(std::string_view statement) override
    {
        const std::string own =
            Replace(Replace(statement, "SERIAL", "BIGSERIAL PRIMARY KEY"), "TEXT", R"(TEXT COLLATE "C")");
        RowsOf(PQexec(_handle.get(), own.c_str()));
    }

    void Begin() override { Run("BEGIN ISOLATION LEVEL SERIALIZABLE"); }
    // Whoever has waited for a lock on a table sees all that was done under it; with any other lock he would not.
    // Nobody writes to this table, so that nobody else is held up.
    void BeginContested() override
    {
        Begin();
        Run("LOCK TABLE schema_number IN EXCLUSIVE MODE");
    }
    // The database shares commits among connections by itself, and a conflict then costs only one request.
    size_t RequestsPerCommit() const override { return 1; }

    // Within the transactions that write, this would make all commits wait for each other. A server that dies before it
    // has told the others only delays their listeners until these ask again.
    DatabaseNews ExchangeNews(const std::vector<std::string>& written) override
    {
        DatabaseNews news;
        if (!std::exchange(_isListening, true))
        {
            Run("LISTEN tessarine_documents");
            news.IsAnything = true;
        }
        if (!written.empty())
            Run("SELECT pg_notify('tessarine_documents', path) FROM unnest(string_to_array($1, chr(10))) AS path",
                {Join(written, "\n")});
        if (!PQconsumeInput(_handle.get()))
            throw DatabaseError("The connection to the database is lost.");
        while (PGnotify* notice = PQnotifies(_handle.get()))
        {
            if (notice->be_pid != PQbackendPID(_handle.get()))
                news.Paths.emplace_back(notice->extra);
            PQfreemem(notice);
        }
        return news;
    }
    TimeSpan NewsInterval() const override { return TimeSpan::FromMilliseconds(10); }

private:
    const std::string& Prepare(const char* statement)
    {
        if (const auto known = _names.find(statement); known != _names.end())
            return known->second;
        std::string name = "s" + std::to_string(_names.size());
        RowsOf(PQprepare(_handle.get(), name.c_str(), statement, 0, nullptr));
        return _names[statement] = std::move(name);
    }

    // The library's own messages name the host, so only the code of a failure is told.
    static std::vector<SqlRow> RowsOf(PGresult* answer)
    {
        const std::unique_ptr<PGresult, decltype(&PQclear)> owner(answer, PQclear);
        if (PQresultStatus(answer) != PGRES_COMMAND_OK && PQresultStatus(answer) != PGRES_TUPLES_OK)
        {
            const char* field = PQresultErrorField(answer, PG_DIAG_SQLSTATE);
            const std::string state = field ? field : "08006";
            // Could not serialise, a deadlock, or two have added the same row.
            if (state == "40001" || state == "40P01" || state == "23505")
                throw DatabaseConflict();
            throw DatabaseError("The database has failed with the state " + state + ".");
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
    // Of servers that start together only one makes the tables. A running one must not wait for it: it may have
    // vanished.
    if (mayMake)
        database->Run("SELECT pg_advisory_lock(8470)");
    Cloud::PrepareTables(*database, missing);
    if (mayMake)
        database->Run("SELECT pg_advisory_unlock(8470)");
    return database;
}
