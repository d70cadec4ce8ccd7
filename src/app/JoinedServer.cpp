#include "app/JoinedServer.h"

#include "app/StartOptions.h"
#include "base/files/WholeFile.h"

#include <cstdio>

std::optional<ServerAddress> JoinedServer(const StartOptions& options, const std::filesystem::path& data)
{
    const std::filesystem::path file = data / "server.txt";
    try
    {
        if (options.Server)
            WriteWholeFile(file, options.Server->ToText());
        else if (options.LeavesServer)
            std::filesystem::remove(file);
        else if (const auto text = ReadWholeFile(file))
            return ServerAddress::Parse(*text);
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s: %s\n", file.c_str(), error.what());
    }
    return options.Server;
}
