#pragma once

#include "bi/files/IStringsStreamFileProvider.h"
#include "bi/files/TextFileStorage.h"

#include <map>

namespace Bi
{
// Keeps each bucket in a line file that has its number as its name. Nothing else is stored: how far reading has come is
// known only during the run.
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
    // Lines are numbered from the first one that this run has found, so deleting lines does not renumber the others.
    struct Bucket
    {
        TextFileStorage File;
        // The number of the first line in the file, and in its backup.
        int FirstLine = 0;
        int FirstLineOfBackup = 0;
        // All lines before this one are finished. Those still in the file are deleted as soon as the disk allows it.
        int FirstLiveLine = 0;
        // How many lines were read, but not yet deleted with StreamDelete.
        int LinesInUse = 0;

        // While the disk is unavailable, File shows only the lines in memory, so those on the disk cannot be counted.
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
    // The next line to read. Its bucket always exists. Reading stays in the newest bucket, which may still grow.
    Position _reading;
    // How many lines had been read but not deleted when their bucket was dropped. Deleting them later must not affect a
    // new bucket with the same number.
    std::map<int, int> _linesInUseOfDropped;
};
}
