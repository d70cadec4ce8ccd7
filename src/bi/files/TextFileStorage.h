#pragma once

#include "bi/files/ITextFileStorage.h"
#include "bi/files/LocalFileIo.h"

namespace Bi
{
// Builds every change in a temporary file, which then takes the place of the main one. While the disk refuses, new
// lines are kept in memory, and reads and deletions see only those; they join the file when the disk is back.
class TextFileStorage : public ITextFileStorage
{
public:
    static constexpr int MaxMemoryLines = 2000;
    static constexpr double DiskProbeIntervalSeconds = 5;

    TextFileStorage(LocalFileIo& io, Path pathFile, Path pathTemp, Path pathBackup, IInternalLogger& logger);

    LinesRead StreamReadLines(int readFromLine, int possibleByteSizeToReadLines) override;
    Lines StreamReadAllLines() override;
    LinesRead StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines) override;
    Lines StreamReadAllLinesBackup() override;
    bool StreamAddLineAndSave(const std::string& lineToAdd) override;
    LinesDeletion StreamDeleteLines(int linesCount) override;
    bool StreamDeleteLine(const std::string& line) override;
    bool StreamDeleteAllLines() override;
    bool StreamReplaceAllLines(const std::string& line) override;
    bool TryCreateFiles() override { return IsDiskReady(); }
    void TryDeleteFiles() override;

    bool IsDiskAvailable() const { return _diskAvailable; }
    int MemoryLinesCount() const { return int(_memoryLines.size()); }
    // Lets the next change try the disk at once.
    void RequestDiskProbe() { _nextDiskProbe = 0; }

    // The bytes of the main file; 0 when it is missing.
    int64_t FileLength() const { return LocalFileIo::TryGetFileLength(_pathFile).value_or(0); }
    // As StreamDeleteLines, but where the lines are now, without trying the disk first.
    LinesDeletion DeleteFirstLines(int linesCount);
    // As StreamAddLineAndSave, in the same way.
    bool AddLine(const std::string& line);

private:
    bool IsDiskReady();
    bool RestoreFromMemory();
    void PutOffDiskProbe();

    bool AppendToFile(const Lines& lines);
    bool WriteFile(const Lines& lines);
    // The lines of the main file, for a change that is reported under this key when they cannot be read.
    std::optional<Lines> ReadForChange(const char* key);
    Lines ReadFile(const Path& path, const char* key);

    void KeepMemoryBackup();
    Lines MemoryBackup() const;

    LocalFileIo& _io;
    Path _pathFile;
    Path _pathTemp;
    Path _pathBackup;
    IInternalLogger& _logger;

    Lines _memoryLines;
    Lines _memoryBackupLines;
    // Saves a copy of all lines with each one that is added.
    bool _memoryBackupIsCurrentMinusLast = false;
    bool _diskAvailable = true;
    // In seconds since the start.
    double _nextDiskProbe = 0;
};
}
