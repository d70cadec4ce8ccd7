#pragma once

#include "bi/files/IStringsStreamFileProvider.h"
#include "bi/files/TextFileStorage.h"

#include <map>

namespace Bi
{
// Keeps each bucket in a line file that is named by its number; those names are all that is stored. It alone knows how
// far reading has come.
class StringsBucketsStreamFileProviderBackuped : public IStringsStreamFileProvider
{
public:
    static constexpr int FirstBucketId = 0;

    StringsBucketsStreamFileProviderBackuped(
        LocalFileIo& io, Path bucketsFolderPath, Path bucketsTempFolderPath, Path bucketsBackupFolderPath,
        IInternalLogger& logger);

    void Initialize() override;
    BucketLines StreamRead(int possibleByteSizeToReadLines) override;
    int StreamSave(const std::string& value, int maxBucketSize) override;
    void StreamDelete(int bucketId, int linesCount) override;
    int DeleteOldestBucket() override;

    int RegisteredBucketsCount() const { return int(_buckets.size()); }
    bool IsBucketRegistered(int bucketId) const { return _buckets.contains(bucketId); }

private:
    // Its lines are numbered from the first one that this run has met, so that deleting some moves no number.
    struct Bucket
    {
        TextFileStorage File;
        // The first line of the file, and that of its backup.
        int FirstLine = 0;
        int FirstLineOfBackup = 0;
        // The lines before it are done with. Those that the file still has are deleted when the disk allows it.
        int FirstLiveLine = 0;
        // Read, and not yet given back by StreamDelete.
        int LinesOut = 0;

        // While the disk refuses, the file shows the lines in memory only, so its own cannot be counted.
        bool HidesLines() const { return !File.IsDiskAvailable() && File.FileLength() > 0; }
    };

    struct Position
    {
        int BucketId = FirstBucketId;
        int Line = 0;
    };

    int OldestId() const { return _buckets.begin()->first; }
    int NewestId() const { return _buckets.rbegin()->first; }

    Bucket& Register(int bucketId);
    void Reset();
    void Drop(int bucketId);
    std::optional<LinesRead> ReadMainOrBackup(Bucket& bucket, int budget);
    void DeleteFinishedLines(int bucketId);

    LocalFileIo& _io;
    Path _bucketsFolderPath;
    Path _bucketsTempFolderPath;
    Path _bucketsBackupFolderPath;
    IInternalLogger& _logger;

    std::map<int, Bucket> _buckets;
    // The next line to read. Its bucket always exists, and it never leaves the newest one, which may still grow.
    Position _reading;
    // Lines that were out when their bucket was dropped: giving them back must not touch a new bucket of that number.
    std::map<int, int> _linesOutOfDropped;
};
}
