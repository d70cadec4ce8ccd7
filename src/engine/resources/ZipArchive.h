#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

// Reads a ZIP file. Throws a FormatError that says what is wrong with it. Can be used from any thread, but only by one
// at a time.
class ZipArchive
{
public:
    struct Entry
    {
        // The whole path inside the archive. It comes from outside: only Files may turn it into a path.
        std::string FullName;
        // What follows the last slash; empty for a folder.
        std::string Name;
    };

    explicit ZipArchive(const std::filesystem::path& path);

    // In the order of the archive.
    const std::vector<Entry>& Entries() const { return _entries; }
    std::string Read(size_t index) const;

private:
    std::shared_ptr<struct zip> _archive;
    std::vector<Entry> _entries;
};
