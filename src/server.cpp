#include "base/files/UserFolders.h"
#include "base/files/WholeFile.h"
#include "base/text/Split.h"
#include "cloud/database/Sqlite.h"
#include "cloud/PackagedCloud.h"
#include "cloud/server/HttpDoor.h"
#include "cloud/server/Postgres.h"
#include "cloud/server/ServerOptions.h"
#include "engine/resources/ResourceFolder.h"

#include <csignal>
#include <cstdio>

namespace
{
constexpr int PostgresConnections = 16;

CloudOptions CloudFor(const ServerOptions& options)
{
    CloudOptions cloud = PackagedCloudOptions(ResourceFolder());
    cloud.OpenDatabase = [options]
    { return options.Database.empty() ? OpenSqlite(options.Data / "cloud.db") : OpenPostgres(options.Database); };
    cloud.DatabaseThreads = options.Database.empty() ? 1 : PostgresConnections;
    cloud.IsTestMode = options.IsTestMode;
    cloud.OperatorKey = EnvironmentValue("TESSARINE_OPERATOR_KEY");
    cloud.Log = [](const std::string& sentence) { std::fprintf(stderr, "%s\n", sentence.c_str()); };
    return cloud;
}

std::string ReadPublishedValue(const std::filesystem::path& file)
{
    const auto text = ReadWholeFile(file);
    if (!text)
        throw std::runtime_error(file.string() + " cannot be read.");
    try
    {
        if (file.extension() == ".json")
            Json::Parse(*text);
    }
    catch (const FormatError& error)
    {
        throw std::runtime_error(file.string() + " is no JSON: " + error.what() + ".");
    }
    // The last line end of a file is no part of a value such as "true".
    return std::string(Trim(*text));
}

// One piece of work beside a server that may be running.
void Operate(const ServerOptions& options, CloudOptions cloud)
{
    cloud.DatabaseThreads = 0;
    cloud.Log = [](const std::string&) {};
    CloudCore core(cloud);
    if (options.PrintsReports)
        return core.ForEachReport([](const std::string& record) { std::puts(record.c_str()); });
    const bool isSet = !options.PublishedFile.empty();
    core.Publish(options.PublishedKey, isSet ? std::optional(ReadPublishedValue(options.PublishedFile)) : std::nullopt);
    cloud.OpenDatabase()->ExchangeNews({"config/values"});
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

void Serve(const ServerOptions& options, const CloudOptions& cloud)
{
    // Before there are threads: only this one hears that it is time to end.
    sigset_t endings;
    sigemptyset(&endings);
    sigaddset(&endings, SIGTERM);
    sigaddset(&endings, SIGINT);
    pthread_sigmask(SIG_BLOCK, &endings, nullptr);
    std::signal(SIGPIPE, SIG_IGN);

    const Port port = Port::Open(options.Listen);
    const std::optional<Certificate> certificate = CertificateFor(options, port);
    // Later the server bears a database that is away; at its start the operator should know.
    cloud.OpenDatabase();
    CloudCore core(cloud);
    const HttpDoor door(core, port, certificate);
    const std::string address =
        certificate ? "https://" + port.Name + "/#" + certificate->Pin() : "http://" + port.Name + "/";
    std::printf("./play --server %s\n", address.c_str());
    std::fflush(stdout);
    int signal = 0;
    sigwait(&endings, &signal);
}
}

int main(int count, char** arguments)
{
    try
    {
        ServerOptions options = ServerOptions::Parse({arguments + 1, arguments + count});
        if (options.Data.empty())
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
