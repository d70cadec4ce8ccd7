#include "engine/preferences/PreferencesFile.h"

#include "base/log/ExceptionLog.h"
#include "base/text/Numbers.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <stdexcept>
#include <string_view>

// The file has one line per key: key, tab, kind, tab, value. The last line is a checksum of everything before it, which
// reveals a file that was cut off or damaged.
namespace
{
constexpr std::string_view EndMark = "end\t";

uint64_t Checksum(std::string_view text)
{
    uint64_t sum = 14695981039346656037ull;
    for (const char letter : text)
        sum = (sum ^ uint8_t(letter)) * 1099511628211ull;
    return sum;
}

void AppendEscaped(std::string& out, std::string_view text)
{
    for (const char letter : text)
    {
        if (letter == '\\')
            out += "\\\\";
        else if (letter == '\n')
            out += "\\n";
        else if (letter == '\t')
            out += "\\t";
        else
            out += letter;
    }
}

std::string Unescape(std::string_view text)
{
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i)
    {
        const bool isEscape = text[i] == '\\' && i + 1 < text.size();
        const char letter = isEscape ? text[++i] : text[i];
        result += !isEscape ? letter : letter == 'n' ? '\n' : letter == 't' ? '\t' : letter;
    }
    return result;
}

template <class Number>
void AppendNumber(std::string& out, Number number)
{
    char digits[32];
    out.append(digits, std::to_chars(digits, digits + sizeof(digits), number).ptr);
}

std::string Write(const PreferenceValues& values)
{
    std::string text;
    for (const auto& [key, value] : values)
    {
        AppendEscaped(text, key);
        if (const int32_t* number = std::get_if<int32_t>(&value))
        {
            text += "\tint\t";
            AppendNumber(text, *number);
        }
        else if (const float* real = std::get_if<float>(&value))
        {
            text += "\tfloat\t";
            AppendNumber(text, *real);
        }
        else
        {
            text += "\ttext\t";
            AppendEscaped(text, std::get<std::string>(value));
        }
        text += '\n';
    }
    const uint64_t sum = Checksum(text);
    text += EndMark;
    AppendNumber(text, sum);
    text += '\n';
    return text;
}

std::optional<PreferenceValue> ReadValue(std::string_view kind, std::string_view text)
{
    if (kind == "text")
        return Unescape(text);
    if (kind == "int")
        return TryParseNumber<int32_t>(text);
    if (kind == "float")
        return TryParseNumber<float>(text);
    return std::nullopt;
}

struct Content
{
    PreferenceValues Values;
    // False if lines are missing or damaged.
    bool IsComplete = false;
};

Content Read(std::string_view text)
{
    Content content;
    bool isGood = true;
    for (size_t begin = 0, end = 0; begin < text.size(); begin = end + 1)
    {
        end = std::min(text.find('\n', begin), text.size());
        const std::string_view line = text.substr(begin, end - begin);
        const size_t kind = line.find('\t');
        const size_t value = line.find('\t', kind + 1);
        if (kind != line.npos && value == line.npos && line.starts_with(EndMark))
        {
            content.IsComplete =
                isGood && end + 1 == text.size() &&
                TryParseNumber<uint64_t>(line.substr(EndMark.size())) == Checksum(text.substr(0, begin));
            return content;
        }
        // A last line without a line break is ignored, because it may be cut off.
        std::optional<PreferenceValue> read;
        if (kind != line.npos && value != line.npos && end < text.size())
            read = ReadValue(line.substr(kind + 1, value - kind - 1), line.substr(value + 1));
        isGood = isGood && read;
        if (read)
            content.Values.insert_or_assign(Unescape(line.substr(0, kind)), std::move(*read));
    }
    return content;
}

// Makes the current file the last good one as well. At no moment is either of them missing.
void KeepLastGood(
    const std::filesystem::path& present, const std::filesystem::path& lastGood, const std::filesystem::path& link)
{
    std::error_code error;
    std::filesystem::create_hard_link(present, link, error);
    if (!error)
        std::filesystem::rename(link, lastGood, error);
    // If both names already refer to the same file, renaming does nothing and the link is still there.
    std::filesystem::remove(link, error);
}

// Returns no value if the file does not exist. Throws if it exists but cannot be read: it may be intact, so a new game
// must not replace it.
std::optional<std::string> ReadIfPresent(const std::filesystem::path& path)
{
    auto text = ReadWholeFile(path);
    std::error_code error;
    if (!text && std::filesystem::is_regular_file(path, error))
        throw std::runtime_error("Your progress is in " + path.string() + ", but the game cannot read that file.");
    return text;
}

void Log(std::string_view message)
{
    ExceptionLog::Write("preferences", message);
}
}

PreferencesFile::PreferencesFile(std::filesystem::path path, Survives survives)
    : _path(std::move(path)),
      _survives(survives)
{
}

std::filesystem::path PreferencesFile::SiblingPath(const char* ending) const
{
    std::filesystem::path path = _path;
    path += ending;
    return path;
}

PreferenceValues PreferencesFile::Load()
{
    const auto lastGood = SiblingPath(".last");
    const auto text = ReadIfPresent(_path);
    Content content = Read(text.value_or(""));
    if (content.IsComplete)
    {
        // This copy matters where the disk does not support hard links. Elsewhere, Save keeps a newer one.
        Guarded("preferences", [&] { WriteWholeFile(lastGood, *text); });
        return std::move(content.Values);
    }
    Content last = Read(ReadIfPresent(lastGood).value_or(""));
    std::error_code error;
    if (std::filesystem::exists(_path, error))
    {
        std::filesystem::remove_all(SiblingPath(".broken"), error);
        std::filesystem::rename(_path, SiblingPath(".broken"), error);
        Log("the file was broken and is kept as " + SiblingPath(".broken").string() + "; " +
            (last.IsComplete ? "the last good copy is used" : "what can be read of it is used"));
    }
    if (last.IsComplete)
        return std::move(last.Values);
    // Each value that can be read counts, the newer one first.
    content.Values.merge(last.Values);
    return std::move(content.Values);
}

void PreferencesFile::Save(const PreferenceValues& values) const
{
    std::filesystem::create_directories(_path.parent_path());
    KeepLastGood(_path, SiblingPath(".last"), SiblingPath(".link"));
    WriteWholeFile(_path, Write(values), _survives);
}
