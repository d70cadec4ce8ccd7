#include "engine/resources/Files.h"

#include "base/errors/Errors.h"
#include "base/files/WholeFile.h"

#include <algorithm>

namespace
{
// A file in place of a folder can only be damage, so it is removed.
void RemoveFileAt(const std::filesystem::path& path)
{
    std::error_code error;
    if (std::filesystem::is_regular_file(path, error))
        std::filesystem::remove(path, error);
}
}

bool Files::IsSafeName(std::string_view name)
{
    const auto isBad = [](char letter) { return uint8_t(letter) < 32 || letter == 127 || letter == '\\'; };
    const bool hasDrive = name.size() > 1 && name[1] == ':';
    if (name.empty() || name.front() == '/' || hasDrive || std::any_of(name.begin(), name.end(), isBad))
        return false;
    for (size_t begin = 0; begin <= name.size();)
    {
        const size_t end = std::min(name.find('/', begin), name.size());
        if (name.substr(begin, end - begin) == "..")
            return false;
        begin = end + 1;
    }
    return true;
}

std::filesystem::path Files::PathOf(std::string_view name) const
{
    if (!IsSafeName(name))
        throw ArgumentError("a file name that leaves its folder: " + std::string(name));
    return _folder / name;
}

bool Files::Exists(std::string_view name) const
{
    std::error_code error;
    return IsSafeName(name) && std::filesystem::exists(_folder / name, error);
}

std::optional<std::string> Files::Read(std::string_view name) const
{
    return IsSafeName(name) ? ReadWholeFile(_folder / name) : std::nullopt;
}

void Files::Write(std::string_view name, std::string_view bytes) const
{
    const auto path = PathOf(name);
    CreateFolder(".");
    WriteWholeFile(path, bytes);
}

void Files::CreateFolder(std::string_view name) const
{
    const auto folder = PathOf(name);
    auto path = _folder;
    RemoveFileAt(path);
    for (const auto& part : std::filesystem::path(name))
        RemoveFileAt(path /= part);
    std::filesystem::create_directories(folder);
}

void Files::Delete(std::string_view name) const
{
    if (IsSafeName(name))
        std::filesystem::remove_all(_folder / name);
}
