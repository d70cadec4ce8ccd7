#include "base/files/WholeFile.h"

#include <cerrno>
#include <cstdio>
#include <fcntl.h>
#include <unistd.h>
#include <utility>

namespace
{
[[noreturn]] void Fail(const char* what, const std::filesystem::path& path, int error)
{
    throw std::filesystem::filesystem_error(what, path, std::error_code(error, std::generic_category()));
}

// Closes the file on every way out.
class OpenFile
{
public:
    OpenFile(const std::filesystem::path& path, int flags) : _handle(open(path.c_str(), flags | O_CLOEXEC, 0600)) {}
    ~OpenFile() { Close(); }

    bool IsOpen() const { return _handle >= 0; }
    int Handle() const { return _handle; }

    // Waits until everything is on the disk. Some file systems do not support this and answer EINVAL.
    bool Sync() const { return fsync(_handle) == 0 || errno == EINVAL; }

    bool Close()
    {
        const int handle = std::exchange(_handle, -1);
        return handle < 0 || close(handle) == 0;
    }

private:
    int _handle;
};

// A folder with the name of the file would make every write fail.
void RemoveFolderAt(const std::filesystem::path& path)
{
    std::error_code error;
    if (std::filesystem::is_directory(path, error))
        std::filesystem::remove_all(path, error);
}

bool WriteAll(int handle, std::string_view text)
{
    while (!text.empty())
    {
        const ssize_t written = write(handle, text.data(), text.size());
        if (written < 0 && errno != EINTR)
            return false;
        text.remove_prefix(written < 0 ? 0 : size_t(written));
    }
    return true;
}
}

std::optional<std::string> ReadWholeFile(const std::filesystem::path& path)
{
    const OpenFile file(path, O_RDONLY);
    if (!file.IsOpen())
        return std::nullopt;
    std::string text;
    std::error_code error;
    if (const auto size = std::filesystem::file_size(path, error); !error)
        text.reserve(size);
    char part[65536];
    while (true)
    {
        const ssize_t count = read(file.Handle(), part, sizeof(part));
        if (count == 0)
            return text;
        if (count > 0)
            text.append(part, size_t(count));
        else if (errno != EINTR)
            return std::nullopt;
    }
}

void WriteWholeFile(const std::filesystem::path& path, std::string_view text, Survives survives)
{
    std::filesystem::path temporary = path;
    temporary += ".new";
    RemoveFolderAt(temporary);
    RemoveFolderAt(path);
    OpenFile file(temporary, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.IsOpen())
        Fail("cannot write", temporary, errno);
    const bool isSynced = survives == Survives::PowerCut;
    if (!WriteAll(file.Handle(), text) || (isSynced && !file.Sync()) || !file.Close() ||
        std::rename(temporary.c_str(), path.c_str()) != 0)
    {
        const int error = errno;
        unlink(temporary.c_str());
        Fail("cannot write", path, error);
    }
    // The new name has to reach the disk as well.
    if (isSynced)
        OpenFile(path.parent_path(), O_RDONLY).Sync();
}
