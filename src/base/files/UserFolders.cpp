#include "base/files/UserFolders.h"

#include <cstdlib>

std::string EnvironmentValue(const char* name)
{
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::filesystem::path UserDataFolder()
{
    const std::string data = EnvironmentValue("XDG_DATA_HOME");
    const std::filesystem::path home = EnvironmentValue("HOME");
    return (data.empty() ? home / ".local" / "share" : std::filesystem::path(data)) / "tessarine-cove";
}
