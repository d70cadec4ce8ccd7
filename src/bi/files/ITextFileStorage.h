#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Bi
{
using Lines = std::vector<std::string>;

// What a line counts for in reads, queues and batches: two bytes for each UTF-16 unit, whatever it takes on the disk.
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

// A file of lines that a crash never leaves half written. The backup is the content before the last change.
// Reads throw when the file cannot be read; changes answer whether they worked.
class ITextFileStorage
{
public:
    virtual ~ITextFileStorage() = default;

    // Lines until their size passes the budget; the one that passes it is included.
    virtual LinesRead StreamReadLines(int readFromLine, int possibleByteSizeToReadLines) = 0;
    virtual Lines StreamReadAllLines() = 0;
    virtual LinesRead StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines) = 0;
    virtual Lines StreamReadAllLinesBackup() = 0;

    virtual bool StreamAddLineAndSave(const std::string& lineToAdd) = 0;
    // From the front.
    virtual LinesDeletion StreamDeleteLines(int linesCount) = 0;
    virtual bool StreamDeleteLine(const std::string& line) = 0;
    virtual bool StreamDeleteAllLines() = 0;
    // Makes this the only line, in one change.
    virtual bool StreamReplaceAllLines(const std::string& line) = 0;

    // Comes before the first use; true when the disk can be used.
    virtual bool TryCreateFiles() = 0;
    virtual void TryDeleteFiles() = 0;
};
}
