#pragma once

#include "bi/files/ITextFileStorage.h"

namespace Bi
{
// The bucket of a line that could not be stored.
constexpr int UnknownBucketId = -1;

struct BucketLines
{
    int BucketId = UnknownBucketId;
    Lines Read;
    // Nothing waits behind these lines.
    bool IsAllDataRead = false;
};

// Lines that leave in the order in which they came, kept in numbered files. Each is read once a run and stays on the
// disk until it is deleted. No call throws.
class IStringsStreamFileProvider
{
public:
    virtual ~IStringsStreamFileProvider() = default;

    // Finds what earlier runs have left.
    virtual void Initialize() = 0;
    // The next lines of one bucket. There may be none although more is to come.
    virtual BucketLines StreamRead(int possibleByteSizeToReadLines) = 0;
    // Answers the line's bucket. One that has grown beyond the size takes no more.
    virtual int StreamSave(const std::string& value, int maxBucketSize) = 0;
    // Deletes the oldest lines of those that were read from this bucket.
    virtual void StreamDelete(int bucketId, int linesCount) = 0;
    // Gives up all lines of the oldest bucket and answers its id.
    virtual int DeleteOldestBucket() = 0;
};
}
