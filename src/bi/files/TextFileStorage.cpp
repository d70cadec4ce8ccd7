#include "bi/files/TextFileStorage.h"

#include "base/text/Format.h"
#include "bi/frame/ITimeProvider.h"

#include <algorithm>

namespace Bi
{
namespace
{
Lines SplitLines(std::string_view text)
{
    Lines lines;
    while (!text.empty())
    {
        std::string_view line = text.substr(0, text.find('\n'));
        text.remove_prefix(std::min(line.size() + 1, text.size()));
        if (line.ends_with('\r'))
            line.remove_suffix(1);
        lines.emplace_back(line);
    }
    return lines;
}

LinesRead TakeWithinBudget(const Lines& lines, int firstLine, int budget)
{
    LinesRead result;
    size_t next = size_t(std::max(firstLine, 0));
    for (int64_t size = 0; next < lines.size() && (result.Read.empty() || size <= budget); ++next)
    {
        size += GetSizeInBytes(lines[next]);
        result.Read.push_back(lines[next]);
    }
    result.IsAllDataRead = next >= lines.size();
    return result;
}

void EraseFirst(Lines& lines, int count)
{
    lines.erase(lines.begin(), lines.begin() + std::clamp(count, 0, int(lines.size())));
}
}

int GetSizeInBytes(std::string_view text)
{
    int units = 0;
    for (const unsigned char byte : text)
    {
        const bool beginsLetter = (byte & 0xC0) != 0x80;
        const bool needsTwoUnits = byte >= 0xF0;
        units += beginsLetter + needsTwoUnits;
    }
    return 2 * units;
}

TextFileStorage::TextFileStorage(
    LocalFileIo& io, Path pathFile, Path pathTemp, Path pathBackup, IInternalLogger& logger)
    : _io(io),
      _pathFile(std::move(pathFile)),
      _pathTemp(std::move(pathTemp)),
      _pathBackup(std::move(pathBackup)),
      _logger(logger)
{
}

LinesRead TextFileStorage::StreamReadLines(int readFromLine, int possibleByteSizeToReadLines)
{
    if (!_diskAvailable)
        return TakeWithinBudget(_memoryLines, readFromLine, possibleByteSizeToReadLines);
    return TakeWithinBudget(ReadFile(_pathFile, "read-lines:"), readFromLine, possibleByteSizeToReadLines);
}

LinesRead TextFileStorage::StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines)
{
    const Lines lines = _diskAvailable ? ReadFile(_pathBackup, "read-lines:") : MemoryBackup();
    return TakeWithinBudget(lines, readFromLine, possibleByteSizeToReadLines);
}

Lines TextFileStorage::StreamReadAllLines()
{
    return _diskAvailable ? ReadFile(_pathFile, "read-all:") : _memoryLines;
}

Lines TextFileStorage::StreamReadAllLinesBackup()
{
    return _diskAvailable ? ReadFile(_pathBackup, "read-all:") : MemoryBackup();
}

bool TextFileStorage::StreamAddLineAndSave(const std::string& lineToAdd)
{
    IsDiskReady();
    return AddLine(lineToAdd);
}

bool TextFileStorage::AddLine(const std::string& line)
{
    if (_diskAvailable)
        return AppendToFile({line});
    _memoryBackupIsCurrentMinusLast = true;
    _memoryLines.push_back(line);
    if (MemoryLinesCount() > MaxMemoryLines)
    {
        EraseFirst(_memoryLines, 1);
        _io.Diagnostics().ReportOnce(
            "memory-overflow:" + _pathFile.string(), _logger,
            Format(
                "In-memory fallback reached {0} lines, oldest events are dropped: {1}", MaxMemoryLines,
                _pathFile.string()));
    }
    return true;
}

LinesDeletion TextFileStorage::StreamDeleteLines(int linesCount)
{
    IsDiskReady();
    return DeleteFirstLines(linesCount);
}

LinesDeletion TextFileStorage::DeleteFirstLines(int linesCount)
{
    if (!_diskAvailable)
    {
        KeepMemoryBackup();
        EraseFirst(_memoryLines, linesCount);
        return _memoryLines.empty() ? LinesDeletion::FileEmpty : LinesDeletion::LinesLeft;
    }
    std::optional<Lines> lines = ReadForChange("rewrite-lines:");
    if (!lines)
        return LinesDeletion::Failed;
    EraseFirst(*lines, linesCount);
    if (!WriteFile(*lines))
        return LinesDeletion::Failed;
    return lines->empty() ? LinesDeletion::FileEmpty : LinesDeletion::LinesLeft;
}

bool TextFileStorage::StreamDeleteLine(const std::string& line)
{
    if (!IsDiskReady())
    {
        KeepMemoryBackup();
        if (const auto found = std::ranges::find(_memoryLines, line); found != _memoryLines.end())
            _memoryLines.erase(found);
        return true;
    }
    std::optional<Lines> lines = ReadForChange("rewrite-line:");
    if (!lines)
        return false;
    std::erase_if(*lines, [&](const std::string& other) { return other.empty() || other == line; });
    return WriteFile(*lines);
}

bool TextFileStorage::StreamDeleteAllLines()
{
    if (IsDiskReady())
        return _io.TryDeleteFile(_pathFile, _logger) && _io.TryEnsureFile(_pathFile, _logger);
    KeepMemoryBackup();
    _memoryLines.clear();
    return true;
}

bool TextFileStorage::StreamReplaceAllLines(const std::string& line)
{
    // The lines in memory are out of date. They must not be added to the file if the disk has just come back.
    KeepMemoryBackup();
    _memoryLines.clear();
    if (IsDiskReady())
        return WriteFile({line});
    _memoryLines = {line};
    return true;
}

void TextFileStorage::TryDeleteFiles()
{
    _memoryLines.clear();
    KeepMemoryBackup();
    for (const Path& path : {_pathFile, _pathTemp, _pathBackup})
        _io.TryDeleteFile(path, _logger);
}

bool TextFileStorage::IsDiskReady()
{
    if (!_diskAvailable && _io.Time().RealtimeSinceStartup() < _nextDiskProbe)
        return false;
    const bool hasMain = _io.TryEnsureFile(_pathFile, _logger);
    const bool hasTemp = _io.TryEnsureFile(_pathTemp, _logger);
    const bool hasBackupFolder = _io.TryEnsureDirectory(_pathBackup.parent_path(), _logger);
    if (hasMain && hasTemp && hasBackupFolder)
        return _diskAvailable || RestoreFromMemory();
    PutOffDiskProbe();
    if (std::exchange(_diskAvailable, false))
        _logger.Log(LogTag::System, "Disk cache unavailable, using in-memory fallback: " + _pathFile.string());
    return false;
}

bool TextFileStorage::RestoreFromMemory()
{
    if (!_memoryLines.empty() && !AppendToFile(_memoryLines))
    {
        PutOffDiskProbe();
        return false;
    }
    const int count = MemoryLinesCount();
    _memoryLines.clear();
    KeepMemoryBackup();
    _diskAvailable = true;
    _logger.Log(
        LogTag::System, Format("Disk cache restored, {0} line(s) flushed from memory: {1}", count, _pathFile.string()));
    return true;
}

void TextFileStorage::PutOffDiskProbe()
{
    _nextDiskProbe = _io.Time().RealtimeSinceStartup() + DiskProbeIntervalSeconds;
}

bool TextFileStorage::AppendToFile(const Lines& lines)
{
    return _io.TryCopyFile(_pathFile, _pathTemp, _logger, true) && _io.TryAppendLines(_pathTemp, lines, _logger) &&
           _io.TryReplaceFile(_pathTemp, _pathFile, _pathBackup, _logger);
}

bool TextFileStorage::WriteFile(const Lines& lines)
{
    std::string text;
    for (const std::string& line : lines)
        text.append(line).push_back('\n');
    return _io.TryWriteAllText(_pathTemp, text, _logger) &&
           _io.TryReplaceFile(_pathTemp, _pathFile, _pathBackup, _logger);
}

std::optional<Lines> TextFileStorage::ReadForChange(const char* key)
{
    std::optional<Lines> lines;
    _io.TryRun([&] { lines = SplitLines(_io.ReadAllText(_pathFile)); }, key + _pathFile.string(), _logger);
    return lines;
}

Lines TextFileStorage::ReadFile(const Path& path, const char* key)
{
    try
    {
        return SplitLines(_io.ReadAllText(path));
    }
    catch (...)
    {
        _io.Diagnostics().ReportOnce(key + path.string(), _logger, std::current_exception());
        throw;
    }
}

void TextFileStorage::KeepMemoryBackup()
{
    _memoryBackupLines = _memoryLines;
    _memoryBackupIsCurrentMinusLast = false;
}

Lines TextFileStorage::MemoryBackup() const
{
    if (!_memoryBackupIsCurrentMinusLast)
        return _memoryBackupLines;
    return {_memoryLines.begin(), _memoryLines.end() - 1};
}
}
