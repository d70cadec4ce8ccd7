#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Bi
{
using Lines = std::vector<std::string>;

// The size of a line as reads, queues and batches count it: two bytes for each UTF-16 unit, unlike on the disk.
int GetSizeInBytes(std::string_view text);

struct LinesRead
{
    Lines Read;
    bool IsAllDataRead = false;
};

enum class LinesDeletion
{
    // The file is as it was.
    Failed,
    LinesLeft,
    FileEmpty
};

// A file of lines that a crash never leaves half written. The backup has the content before the last change. Reads
// throw if the file cannot be read; changes return whether they succeeded.
class ITextFileStorage
{
public:
    virtual ~ITextFileStorage() = default;

    // Returns lines until their size exceeds the budget, including the one that exceeds it.
    virtual LinesRead StreamReadLines(int readFromLine, int possibleByteSizeToReadLines) = 0;
    virtual Lines StreamReadAllLines() = 0;
    virtual LinesRead StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines) = 0;
    virtual Lines StreamReadAllLinesBackup() = 0;

    virtual bool StreamAddLineAndSave(const std::string& lineToAdd) = 0;
    // Deletes the first lines.
    virtual LinesDeletion StreamDeleteLines(int linesCount) = 0;
    virtual bool StreamDeleteLine(const std::string& line) = 0;
    virtual bool StreamDeleteAllLines() = 0;
    // Makes this the only line, in one change.
    virtual bool StreamReplaceAllLines(const std::string& line) = 0;

    // Must be called before the first use. Returns whether the disk can be used.
    virtual bool TryCreateFiles() = 0;
    virtual void TryDeleteFiles() = 0;
};
}
