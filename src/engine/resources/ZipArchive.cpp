#include "engine/resources/ZipArchive.h"

#include "base/errors/Errors.h"

#include <zip.h>

namespace
{
// More than any package of the game needs. A small archive that unpacks to more could fill memory and disk.
constexpr uint64_t MaxUnpackedSize = 64 << 20;
}

ZipArchive::ZipArchive(const std::filesystem::path& path)
{
    int code = 0;
    _archive.reset(zip_open(path.c_str(), ZIP_RDONLY, &code), [](zip* open) { zip_discard(open); });
    if (!_archive)
    {
        zip_error_t error;
        zip_error_init_with_code(&error, code);
        const std::string text = zip_error_strerror(&error);
        zip_error_fini(&error);
        throw FormatError("cannot open " + path.filename().string() + ": " + text);
    }
    const auto count = zip_get_num_entries(_archive.get(), 0);
    uint64_t left = MaxUnpackedSize;
    for (zip_int64_t i = 0; i < count; ++i)
    {
        zip_stat_t info{};
        zip_stat_index(_archive.get(), zip_uint64_t(i), 0, &info);
        if (info.size > left)
            throw FormatError(path.filename().string() + " is too large");
        left -= info.size;
        const char* found = zip_get_name(_archive.get(), zip_uint64_t(i), 0);
        const std::string name = found ? found : "";
        _entries.push_back({name, name.substr(name.rfind('/') + 1)});
    }
}

std::string ZipArchive::Read(size_t index) const
{
    const std::string& name = _entries.at(index).FullName;
    zip_stat_t info{};
    if (zip_stat_index(_archive.get(), index, 0, &info) != 0 || !(info.valid & ZIP_STAT_SIZE))
        throw FormatError("the archive holds no usable " + name);
    const std::shared_ptr<zip_file> file(
        zip_fopen_index(_archive.get(), index, 0),
        [](zip_file* open)
        {
            if (open)
                zip_fclose(open);
        });
    std::string bytes(info.size, '\0');
    if (!file || zip_fread(file.get(), bytes.data(), bytes.size()) != zip_int64_t(bytes.size()))
        throw FormatError("cannot unpack " + name);
    // The checksum is verified only when reading goes beyond the end.
    char rest = 0;
    if (zip_fread(file.get(), &rest, 1) != 0)
        throw FormatError("cannot unpack " + name);
    return bytes;
}
