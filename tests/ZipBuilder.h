#pragma once

#include <filesystem>
#include <string>
#include <utility>
#include <vector>
#include <zip.h>

// Writes a ZIP file; a name with a slash at its end is a folder.
inline void BuildZip(const std::filesystem::path& path, const std::vector<std::pair<std::string, std::string>>& entries)
{
    zip* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const auto& [name, text] : entries)
    {
        if (name.ends_with('/'))
            zip_dir_add(archive, name.c_str(), 0);
        else
            zip_file_add(archive, name.c_str(), zip_source_buffer(archive, text.data(), text.size(), 0), 0);
    }
    zip_close(archive);
}
