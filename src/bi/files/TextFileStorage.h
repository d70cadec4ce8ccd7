#pragma once

#include "bi/files/ITextFileStorage.h"
#include "bi/files/LocalFileIo.h"

namespace Bi
{
// Writes every change to a temporary file, which then replaces the main one. While the disk is unavailable, new lines
// are kept in memory, and reads and deletions see only those; they are added to the file when the disk is back.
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
    // Makes the next change try the disk immediately.
    void RequestDiskProbe() { _nextDiskProbe = 0; }

    // The bytes of the main file; 0 when it is missing.
    int64_t FileLength() const { return LocalFileIo::TryGetFileLength(_pathFile).value_or(0); }
    // Like StreamDeleteLines, but without first checking whether the disk is available.
    LinesDeletion DeleteFirstLines(int linesCount);
    // Like StreamAddLineAndSave, but without first checking whether the disk is available.
    bool AddLine(const std::string& line);

private:
    bool IsDiskReady();
    bool RestoreFromMemory();
    void PutOffDiskProbe();

    bool AppendToFile(const Lines& lines);
    bool WriteFile(const Lines& lines);
    // Reads the main file before a change. A failure is logged under this key.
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
    // If true, the backup is all lines but the last. This saves copying them each time a line is added.
    bool _memoryBackupIsCurrentMinusLast = false;
    bool _diskAvailable = true;
    // In seconds since the start.
    double _nextDiskProbe = 0;
};
}
