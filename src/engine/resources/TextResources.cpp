#include "engine/resources/TextResources.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

// The layout of the file is described in tools/make_levels.cpp, which writes it.
namespace
{
constexpr std::string_view Signature = "PACK";
constexpr size_t HeaderSize = 8;
constexpr size_t EntrySize = 16;

std::string_view MapFile(const std::filesystem::path& path)
{
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    struct stat info{};
    void* bytes = MAP_FAILED;
    if (file >= 0 && fstat(file, &info) == 0 && info.st_size > 0)
        bytes = mmap(nullptr, size_t(info.st_size), PROT_READ, MAP_PRIVATE, file, 0);
    const int error = errno;
    if (file >= 0)
        close(file);
    if (bytes == MAP_FAILED)
        throw std::filesystem::filesystem_error(
            "cannot read the game's texts", path, std::error_code(error, std::generic_category()));
    return {static_cast<const char*>(bytes), size_t(info.st_size)};
}
}

TextResources::TextResources(const std::filesystem::path& pack) : _pack(MapFile(pack))
{
    if (_pack.starts_with(Signature) && _pack.size() >= HeaderSize)
        _count = NumberAt(Signature.size());
    if (_count == 0 || (_pack.size() - HeaderSize) / EntrySize < _count)
        throw FormatError(pack.string() + " does not hold the game's texts");
}

TextResources::~TextResources()
{
    if (_pack.data())
        munmap(const_cast<char*>(_pack.data()), _pack.size());
}

uint32_t TextResources::NumberAt(size_t offset) const
{
    uint32_t number = 0;
    for (int i = 3; i >= 0; --i)
        number = number << 8 | uint8_t(_pack[offset + size_t(i)]);
    return number;
}

std::string_view TextResources::PartAt(size_t offset) const
{
    const size_t begin = NumberAt(offset);
    const size_t length = NumberAt(offset + 4);
    if (begin > _pack.size() || length > _pack.size() - begin)
        throw FormatError("the file with the game's texts is broken");
    return {_pack.data() + begin, length};
}

TextResources::PackedText TextResources::Packed(size_t index) const
{
    const size_t entry = HeaderSize + index * EntrySize;
    return {PartAt(entry), PartAt(entry + 8)};
}

size_t TextResources::FirstAtOrAfter(std::string_view name) const
{
    size_t begin = 0;
    for (size_t count = _count; count > 0;)
    {
        const size_t half = count / 2;
        const bool isBefore = Packed(begin + half).Name < name;
        begin = isBefore ? begin + half + 1 : begin;
        count = isBefore ? count - half - 1 : half;
    }
    return begin;
}

std::string TextResources::Normalize(std::string_view name)
{
    std::string result(name.substr(std::min(name.find_first_not_of("/\\"), name.size())));
    std::replace(result.begin(), result.end(), '\\', '/');
    const size_t dot = result.rfind('.');
    if (dot != result.npos && result.find('/', dot) == result.npos)
        result.resize(dot);
    return result;
}

std::string_view TextResources::TryLoadText(std::string_view name) const
{
    const std::string wanted = Normalize(name);
    const auto added = _added.find(wanted);
    if (added != _added.end())
        return added->second;
    const size_t index = FirstAtOrAfter(wanted);
    const PackedText found = index < _count ? Packed(index) : PackedText();
    return found.Name == wanted ? found.Text : std::string_view();
}

std::string_view TextResources::LoadText(std::string_view name) const
{
    const std::string_view text = TryLoadText(name);
    if (!text.data())
        throw MissingKey("the game has no text named " + Normalize(name));
    return text;
}

void TextResources::LoadByAddresses(
    const std::vector<std::string>& addresses,
    const std::function<void(const std::string&, std::string_view)>& onLoaded) const
{
    std::map<std::string_view, std::string_view> found;
    for (const std::string& given : addresses)
    {
        const std::string address = Normalize(given);
        const std::string folder = address + "/";
        const auto isWanted = [&](std::string_view name) { return name == address || name.starts_with(folder); };
        // Names such as "a-b" are sorted between "a" and "a/b" and must be skipped.
        for (size_t i = FirstAtOrAfter(address); i < _count && Packed(i).Name.starts_with(address); ++i)
            if (const PackedText text = Packed(i); isWanted(text.Name))
                found.insert_or_assign(text.Name, text.Text);
        for (const auto& [name, text] : _added)
            if (isWanted(name))
                found.insert_or_assign(name, text);
    }
    std::map<std::string, std::string_view> byShortName;
    for (const auto& [name, text] : found)
        if (!byShortName.emplace(name.substr(name.rfind('/') + 1), text).second)
            throw ArgumentError("there are two texts named " + std::string(name.substr(name.rfind('/') + 1)));
    for (const auto& [name, text] : byShortName)
        onLoaded(name, text);
}

void TextResources::Set(std::string_view name, std::string text)
{
    _added.insert_or_assign(Normalize(name), std::move(text));
}
