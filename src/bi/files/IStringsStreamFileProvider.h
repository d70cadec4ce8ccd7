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
    // True if no more lines follow these.
    bool IsAllDataRead = false;
};

// A queue of lines, kept in numbered files, the buckets. Each line is read only once per run and stays on the disk
// until it is deleted. No call throws.
class IStringsStreamFileProvider
{
public:
    virtual ~IStringsStreamFileProvider() = default;

    // Finds what earlier runs have left.
    virtual void Initialize() = 0;
    // Returns the next lines of one bucket. There may be none even though more lines follow.
    virtual BucketLines StreamRead(int possibleByteSizeToReadLines) = 0;
    // Returns the bucket that has taken the line. A bucket that has grown beyond the given size takes no more.
    virtual int StreamSave(const std::string& value, int maxBucketSize) = 0;
    // Deletes the oldest lines of those that were read from this bucket.
    virtual void StreamDelete(int bucketId, int linesCount) = 0;
    // Drops the oldest bucket with all its lines and returns its id.
    virtual int DeleteOldestBucket() = 0;
};
}
