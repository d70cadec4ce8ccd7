#pragma once

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <stdexcept>
#include <string>

// An empty folder that is deleted together with this object.
class TemporaryFolder
{
public:
    TemporaryFolder() : TemporaryFolder(UsualParent()) {}
    explicit TemporaryFolder(const std::filesystem::path& parent)
    {
        std::string name = (parent / "tessarine-XXXXXX").string();
        if (!mkdtemp(name.data()))
            throw std::runtime_error(
                "No temporary folder can be created in " + parent.string() + ": " + std::strerror(errno) + ".");
        _path = name;
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    ~TemporaryFolder()
    {
        std::error_code error;
        std::filesystem::remove_all(_path, error);
    }

    const std::filesystem::path& Path() const { return _path; }

private:
    // TMPDIR may name a folder that does not exist.
    static std::filesystem::path UsualParent()
    {
        std::error_code missing;
        const std::filesystem::path folder = std::filesystem::temp_directory_path(missing);
        return missing ? "/tmp" : folder;
    }

    std::filesystem::path _path;
};
