#include "cloud/PackagedCloud.h"

#include "base/files/WholeFile.h"
#include "cloud/CloudTime.h"

#include <chrono>
#include <stdexcept>

namespace
{
DateTime MachineTime()
{
    const auto time = std::chrono::system_clock::now().time_since_epoch();
    return FromUnixMilliseconds(std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
}
}

std::string ReadPackaged(const std::filesystem::path& file)
{
    if (auto text = ReadWholeFile(file))
        return std::move(*text);
    throw std::runtime_error("The installation is incomplete: " + file.string() + " is missing.");
}

CloudOptions PackagedCloudOptions(const std::filesystem::path& resources)
{
    return {
        .UtcNow = MachineTime,
        .TournamentSettings = ReadPackaged(resources / "cloud" / "tournament.json"),
        .TeamsConfig = ReadPackaged(resources / "cloud" / "teams_config.json")};
}
