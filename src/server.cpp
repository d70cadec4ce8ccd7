#include "base/files/FolderLock.h"
#include "base/files/UserFolders.h"
#include "cloud/database/Sqlite.h"
#include "cloud/database/Transaction.h"
#include "cloud/PackagedCloud.h"
#include "cloud/reports/Reports.h"
#include "cloud/server/GameProgram.h"
#include "cloud/server/HttpDoor.h"
#include "cloud/server/Postgres.h"
#include "cloud/server/ServerOptions.h"
#include "engine/resources/ResourceFolder.h"

#include <csignal>
#include <cstdio>
#include <malloc.h>
#include <thread>

namespace
{
constexpr int PostgresConnections = 16;
constexpr int SecondsBetweenCertificates = 60;

std::unique_ptr<Cloud::IDatabase> OpenDatabase(const ServerOptions& options, Cloud::MissingTables missing)
{
    return options.Database.empty() ? OpenSqlite(options.Data / "cloud.db", missing)
                                    : OpenPostgres(options.Database, missing);
}

CloudOptions CloudFor(const ServerOptions& options)
{
    CloudOptions cloud = PackagedCloudOptions(ResourceFolder());
    cloud.OpenDatabase = [options] { return OpenDatabase(options, Cloud::MissingTables::Refuse); };
    cloud.DatabaseThreads = options.Database.empty() ? 1 : PostgresConnections;
    cloud.IsTestMode = options.IsTestMode;
    cloud.OperatorKey = EnvironmentValue("TESSARINE_OPERATOR_KEY");
    cloud.Log = [](const std::string& sentence) { std::fprintf(stderr, "%s\n", sentence.c_str()); };
    return cloud;
}

// Of a document; empty for any other value.
std::string VersionOf(const std::string& value)
{
    try
    {
        const Json document = Json::Parse(value);
        const Json* version = document.IsObject() ? document.Find("version") : nullptr;
        return !version ? "" : version->IsNumber() ? version->NumberText() : version->AsText();
    }
    catch (const std::exception&)
    {
        return "";
    }
}

void Publish(const ServerOptions& options, CloudCore& core)
{
    const std::string& key = options.PublishedKey;
    const bool isSet = !options.PublishedFile.empty();
    const Json values = core.ReadDocument(Cloud::ConfigurationPath).value_or(Json::Object());
    const Json* before = values.Find(key);
    if (!isSet && !before)
        throw std::runtime_error(key + " is not published.");
    const std::string version = before ? VersionOf(before->AsText()) : "";
    // What nobody could read or use would reach all games at once.
    std::vector<std::string> question{"--to-publish", key};
    if (!version.empty())
        question.insert(question.end(), {"--published-version", version});
    if (isSet)
        question.insert(question.end(), {"--file", options.PublishedFile});
    const std::string text = AskGameProgram(question);
    core.Publish(key, isSet || !text.empty() ? std::optional(text) : std::nullopt);

    const std::string published = VersionOf(text);
    std::string shown = published.empty() ? text : "version " + published;
    if (!isSet)
        shown += shown.empty() ? "as it came with the game" : ", as it came with the game";
    std::printf("%s: %s\n", key.c_str(), shown.c_str());
}

// One piece of work beside a server that may be running.
void Operate(const ServerOptions& options, CloudOptions cloud)
{
    cloud.DatabaseThreads = 0;
    cloud.Log = [](const std::string&) {};
    // Fails with the reason.
    const auto database = cloud.OpenDatabase();
    if (options.PrintsReports)
    {
        // Not begun, so that a running server need not wait for it.
        Cloud::Transaction reading(*database, cloud);
        Cloud::ForEachReport(reading, [](const std::string& record) { std::puts(record.c_str()); });
        // The disk may be full.
        if (std::fflush(stdout) != 0 || std::ferror(stdout))
            throw std::runtime_error("Not all records could be written.");
        return;
    }
    CloudCore core(cloud);
    Publish(options, core);
    database->ExchangeNews({Cloud::ConfigurationPath});
}

std::optional<Certificate> CertificateFor(const ServerOptions& options, const Port& port)
{
    if (options.IsPlain && !port.IsLoopback)
        throw std::runtime_error("--plain would send pass phrases in the clear; it needs --listen 127.0.0.1:PORT.");
    if (options.IsPlain)
        return std::nullopt;
    return options.KeyFile.empty() ? Certificate::OwnIn(options.Data)
                                   : Certificate::Read(options.CertificateFile, options.KeyFile);
}

// Certificates that others have made end after some weeks, and their files are then written anew.
void Renew(Certificate& shown, const ServerOptions& options, const CloudOptions& cloud, HttpDoor& door)
{
    try
    {
        const Certificate now = Certificate::Read(options.CertificateFile, options.KeyFile);
        if (now.Text == shown.Text)
            return;
        door.Renew(now);
        shown = now;
        cloud.Log("The new certificate counts from now on.");
    }
    catch (const std::exception& error)
    {
        cloud.Log(std::string(error.what()) + " The one before still counts.");
    }
}

void Serve(const ServerOptions& options, const CloudOptions& cloud)
{
    // Else each of the many threads keeps the memory that its largest request has taken. With fewer, they would wait
    // for each other.
    mallopt(M_ARENA_MAX, int(2 * std::thread::hardware_concurrency()));
    // Left to itself, the library soon keeps all memory for good. With less than the largest request takes, each one has
    // to fetch it anew, and takes four times as long.
    mallopt(M_MMAP_THRESHOLD, 4 * 1024 * 1024);
    mallopt(M_TRIM_THRESHOLD, 16 * 1024 * 1024);

    // Before there are threads: only this one hears that it is time to end.
    sigset_t endings;
    sigemptyset(&endings);
    sigaddset(&endings, SIGTERM);
    sigaddset(&endings, SIGINT);
    pthread_sigmask(SIG_BLOCK, &endings, nullptr);
    std::signal(SIGPIPE, SIG_IGN);

    const Port port = Port::Open(options.Listen);
    std::optional<Certificate> certificate;
    {
        // Servers that begin together in a new folder get one key and one database.
        std::optional<FolderLock> beginning;
        if (options.HasFiles())
            beginning.emplace(options.Data / "beginning", FolderLock::WhenTaken::Wait);
        certificate = CertificateFor(options, port);
        // Later the server bears a database that is away, and waits for it; at its start the operator should know.
        OpenDatabase(options, Cloud::MissingTables::Make);
    }
    CloudCore core(cloud);
    HttpDoor door(core, port, certificate);
    const std::string address =
        certificate ? "https://" + port.Name + "/#" + certificate->Pin() : "http://" + port.Name + "/";
    std::printf("./play --server %s\n", address.c_str());
    std::fflush(stdout);
    const timespec pause{.tv_sec = SecondsBetweenCertificates};
    while (sigtimedwait(&endings, nullptr, &pause) < 0)
        if (!options.KeyFile.empty())
            Renew(*certificate, options, cloud, door);
}
}

int main(int count, char** arguments)
{
    try
    {
        ServerOptions options = ServerOptions::Parse({arguments + 1, arguments + count});
        if (options.Data.empty() && options.HasFiles())
            options.Data = UserDataFolder() / "server";
        if (options.PrintsReports || !options.PublishedKey.empty())
            Operate(options, CloudFor(options));
        else
            Serve(options, CloudFor(options));
        return 0;
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
