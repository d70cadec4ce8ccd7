#include "base/files/FolderLock.h"
#include "base/files/UserFolders.h"
#include "cloud/database/Sqlite.h"
#include "cloud/database/Transaction.h"
#include "cloud/PackagedCloud.h"
#include "cloud/reports/Reports.h"
#include "cloud/server/GameProgram.h"
#include "cloud/server/HttpListener.h"
#include "cloud/server/Postgres.h"
#include "cloud/server/ServerOptions.h"
#include "engine/resources/ResourceFolder.h"

#include <csignal>
#include <cstdio>
#include <malloc.h>
#include <sys/mman.h>
#include <thread>
#include <unistd.h>

namespace
{
constexpr int PostgresConnections = 16;
constexpr int SecondsBetweenChecks = 60;

std::unique_ptr<Cloud::IDatabase> OpenDatabase(const ServerOptions& options, Cloud::MissingTables missing)
{
    return options.Database.empty() ? OpenSqlite(options.Data / "cloud.db", missing)
                                    : OpenPostgres(options.Database, missing);
}

CloudOptions MakeCloudOptions(const ServerOptions& options)
{
    CloudOptions cloud = PackagedCloudOptions(ResourceFolder());
    cloud.OpenDatabase = [options] { return OpenDatabase(options, Cloud::MissingTables::Refuse); };
    cloud.DatabaseThreads = options.Database.empty() ? 1 : PostgresConnections;
    cloud.AddressLimits = options.AddressLimits;
    cloud.IsTestMode = options.IsTestMode;
    cloud.OperatorKey = EnvironmentValue("TESSARINE_OPERATOR_KEY");
    cloud.Log = [](const std::string& sentence) { std::fprintf(stderr, "%s\n", sentence.c_str()); };
    return cloud;
}

// The version of a document, or an empty text for any other value.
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

// Returns the name of a file in memory, which the programs that this one starts can read.
std::string PassOn(const std::string& text)
{
    const int file = memfd_create("published", 0);
    if (file < 0 || write(file, text.data(), text.size()) != ssize_t(text.size()))
        throw std::runtime_error("There is no memory for what is published already.");
    return "/dev/fd/" + std::to_string(file);
}

void Publish(const ServerOptions& options, CloudCore& core)
{
    const std::string& key = options.PublishedKey;
    const bool isSet = !options.PublishedFile.empty();
    const Json values = core.ReadDocument(Cloud::ConfigurationPath).value_or(Json::Object());
    if (!isSet && !values.Find(key))
        throw std::runtime_error(key + " is not published.");
    // The game's program checks the value first, because a faulty one would reach all games at once.
    std::vector<std::string> arguments{"--to-publish", key, "--published", PassOn(values.Write())};
    if (isSet)
        arguments.insert(arguments.end(), {"--file", options.PublishedFile});
    const std::string text = RunGameProgram(arguments);
    core.Publish(key, isSet || !text.empty() ? std::optional(text) : std::nullopt);

    const std::string published = VersionOf(text);
    std::string shown = published.empty() ? text : "version " + published;
    if (!isSet)
        shown += shown.empty() ? "as it came with the game" : ", as it came with the game";
    std::printf("%s: %s\n", key.c_str(), shown.c_str());
}

// Performs one operation and ends. A server may be running at the same time.
void RunOperatorCommand(const ServerOptions& options, CloudOptions cloud)
{
    cloud.DatabaseThreads = 0;
    cloud.Log = [](const std::string&) {};
    // Throws an error with the reason if the database cannot be opened.
    const auto database = cloud.OpenDatabase();
    if (options.PrintsReports)
    {
        // This transaction is never begun, so that a running server does not have to wait for it.
        Cloud::Transaction reading(*database, cloud);
        Cloud::ForEachReport(reading, [](const std::string& record) { std::puts(record.c_str()); });
        // What they are written to may be full.
        if (std::fflush(stdout) != 0 || std::ferror(stdout))
            throw std::runtime_error("Not all records could be written.");
        return;
    }
    CloudCore core(cloud);
    Publish(options, core);
    database->ExchangeChanges({Cloud::ConfigurationPath});
}

std::optional<Certificate> CertificateFor(const ServerOptions& options, const Port& port)
{
    if (options.IsPlainHttp && !port.IsLoopback)
        throw std::runtime_error("--plain would send pass phrases in the clear; it needs --listen 127.0.0.1:PORT.");
    if (options.IsPlainHttp)
        return std::nullopt;
    return options.KeyFile.empty() ? Certificate::LoadOrCreate(options.Data)
                                   : Certificate::Read(options.CertificateFile, options.KeyFile);
}

// Certificates from an authority expire after some weeks. Loads the new one once its files have been replaced.
void ReloadCertificate(
    Certificate& current, const ServerOptions& options, const CloudOptions& cloud, HttpListener& listener)
{
    try
    {
        const Certificate loaded = Certificate::Read(options.CertificateFile, options.KeyFile);
        if (loaded.Text == current.Text)
            return;
        listener.UseCertificate(loaded);
        current = loaded;
        cloud.Log("The new certificate is now in use.");
    }
    catch (const std::exception& error)
    {
        cloud.Log(std::string(error.what()) + " The previous certificate stays in use.");
    }
}

void Serve(const ServerOptions& options, const CloudOptions& cloud)
{
    // Otherwise, each of the many threads would keep as much memory as its largest request took. With fewer arenas,
    // threads would wait for each other.
    mallopt(M_ARENA_MAX, int(2 * std::thread::hardware_concurrency()));
    // By default, the library soon keeps all memory for good. With thresholds below the size of the largest request,
    // each request would have to get its memory from the system again, and take four times as long.
    mallopt(M_MMAP_THRESHOLD, 4 * 1024 * 1024);
    mallopt(M_TRIM_THRESHOLD, 16 * 1024 * 1024);

    // Must come before the first thread, so that only this one receives the signals to end.
    sigset_t quitSignals;
    sigemptyset(&quitSignals);
    sigaddset(&quitSignals, SIGTERM);
    sigaddset(&quitSignals, SIGINT);
    pthread_sigmask(SIG_BLOCK, &quitSignals, nullptr);
    std::signal(SIGPIPE, SIG_IGN);

    const Port port = Port::Open(options.Listen);
    std::optional<Certificate> certificate;
    {
        // Makes servers that start at the same time in a new folder share one key and one database.
        std::optional<FolderLock> startupLock;
        if (options.UsesDataFolder())
            startupLock.emplace(options.Data / "beginning", FolderLock::WhenTaken::Wait);
        certificate = CertificateFor(options, port);
        // A running server waits for a database that is unavailable. At the start it fails instead, so that the
        // operator notices.
        OpenDatabase(options, Cloud::MissingTables::Make);
    }
    CloudCore core(cloud);
    HttpListener listener(core, port, certificate);
    const timespec pause{.tv_sec = SecondsBetweenChecks};
    std::string shown;
    do
    {
        if (!options.KeyFile.empty())
            ReloadCertificate(*certificate, options, cloud, listener);
        // While the machine boots, the server may start before the network has given it an address.
        const std::string name = port.Name();
        const std::string address =
            certificate ? "https://" + name + "/#" + certificate->Pin() : "http://" + name + "/";
        if (address != shown)
        {
            std::printf("./play --server %s\n", address.c_str());
            if (port.IsLoopback || name.starts_with("127."))
                std::puts("That address works only on this machine.");
        }
        std::fflush(stdout);
        shown = address;
    } while (sigtimedwait(&quitSignals, nullptr, &pause) < 0);
}
}

int main(int count, char** arguments)
{
    try
    {
        ServerOptions options = ServerOptions::Parse({arguments + 1, arguments + count});
        if (options.IsHelp)
            return std::fputs(ReadPackaged(ResourceFolder() / "options.txt").c_str(), stdout) < 0;
        if (options.Data.empty() && options.UsesDataFolder())
            options.Data = UserDataFolder() / "server";
        if (options.PrintsReports || !options.PublishedKey.empty())
            RunOperatorCommand(options, MakeCloudOptions(options));
        else
            Serve(options, MakeCloudOptions(options));
        return 0;
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
