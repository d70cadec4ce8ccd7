#include "base/files/FolderLock.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <sys/file.h>
#include <unistd.h>

namespace
{
// An empty file in the folder, from another copy that was refused until the running one has noticed it.
constexpr const char* Request = "come-to-front";

[[noreturn]] void RefuseFolder(const std::filesystem::path& folder, int error)
{
    const std::string reason = error == ENOTDIR  ? "it is not a folder"
                               : error == EACCES ? "you may not read and write there"
                                                 : std::strerror(error);
    throw std::runtime_error("The data cannot be stored in " + folder.string() + ": " + reason + ".");
}
}

FolderLock::FolderLock(const std::filesystem::path& folder, WhenTaken whenTaken)
{
    std::error_code creating;
    std::filesystem::create_directories(folder, creating);
    // A browser that the game starts must not inherit the lock.
    _handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (_handle < 0)
        RefuseFolder(folder, errno == ENOENT && creating ? creating.value() : errno);
    if (access(folder.c_str(), W_OK | X_OK) != 0)
    {
        const int error = errno;
        close(_handle);
        RefuseFolder(folder, error);
    }
    // Where the file system has no locks, the game is played without one.
    if (flock(_handle, LOCK_EX | (whenTaken == WhenTaken::Fail ? LOCK_NB : 0)) != 0 && errno == EWOULDBLOCK)
    {
        close(_handle);
        std::ofstream{folder / Request};
        throw FolderIsTaken("Tessarine Cove is already running.");
    }
}

FolderLock::~FolderLock()
{
    close(_handle);
}

bool FolderLock::WasWanted(const std::filesystem::path& folder)
{
    return unlink((folder / Request).c_str()) == 0;
}
