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
    if (const std::filesystem::path home = EnvironmentValue("HOME"); home.is_absolute())
        return home;
    if (const passwd* user = getpwuid(getuid()); user && user->pw_dir && *user->pw_dir)
        return user->pw_dir;
    throw std::runtime_error("This user has no home folder; choose a folder for the data with --data.");
}

// A relative path in the variable is ignored, as by other programs.
std::filesystem::path UserFolder(const char* variable, const char* usualFolder)
{
    const std::filesystem::path chosen = EnvironmentValue(variable);
    return chosen.is_absolute() ? chosen : HomeFolder() / usualFolder;
}
}

std::string EnvironmentValue(const char* name)
{
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::filesystem::path UserDataFolder()
{
    return UserFolder("XDG_DATA_HOME", ".local/share") / "tessarine-cove";
}

std::filesystem::path UserConfigFolder()
{
    return UserFolder("XDG_CONFIG_HOME", ".config");
}
