#include "cloud/PackagedCloud.h"

#include "base/errors/Errors.h"
#include "base/files/WholeFile.h"
#include "base/json/Records.h"
#include "base/text/Split.h"
#include "cloud/CloudTime.h"
#include "cloud/tournament/TournamentRecords.h"

#include <chrono>
#include <stdexcept>

namespace
{
DateTime MachineTime()
{
    const auto time = std::chrono::system_clock::now().time_since_epoch();
    return FromUnixMilliseconds(std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
}

// The operator can change the rules. A mistake would otherwise only show when the next week cannot begin.
std::string ReadTournamentRules(const std::filesystem::path& file)
{
    std::string text = ReadPackaged(file);
    try
    {
        const Json rules = Json::Parse(text);
        ReadChecked<TournamentSettingsSnapshot>(rules);
        if (const auto unknown = UnknownMembers<TournamentSettingsSnapshot>(rules); !unknown.empty())
            throw FormatError("there is no " + Join(unknown, ", "));
    }
    catch (const std::exception& error)
    {
        throw std::runtime_error("The tournament cannot use " + file.string() + ": " + error.what() + ".");
    }
    return text;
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
        .TournamentSettings = ReadTournamentRules(resources / "cloud" / "tournament.json"),
        .TeamsConfig = ReadPackaged(resources / "cloud" / "teams_config.json")};
}
