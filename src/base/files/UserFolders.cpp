#include "base/files/UserFolders.h"

#include <cstdlib>
#include <pwd.h>
#include <stdexcept>
#include <unistd.h>

namespace
{
// A system service may run without HOME; its data must not end up in the current folder.
std::filesystem::path HomeFolder()
{
    if (const std::string home = EnvironmentValue("HOME"); !home.empty())
        return home;
    if (const passwd* user = getpwuid(getuid()); user && user->pw_dir && *user->pw_dir)
        return user->pw_dir;
    throw std::runtime_error("This user has no home folder; choose a folder for the data with --data.");
}
}

std::string EnvironmentValue(const char* name)
{
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::filesystem::path UserDataFolder()
{
    const std::string data = EnvironmentValue("XDG_DATA_HOME");
    return (data.empty() ? HomeFolder() / ".local" / "share" : std::filesystem::path(data)) / "tessarine-cove";
}
