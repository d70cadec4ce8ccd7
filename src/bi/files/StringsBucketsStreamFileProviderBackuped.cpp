#include "bi/files/StringsBucketsStreamFileProviderBackuped.h"

#include "base/text/Numbers.h"

#include <algorithm>
#include <limits>

namespace Bi
{
namespace
{
std::optional<int> BucketIdOf(const Path& file)
{
    const std::string name = file.filename().string();
    const std::optional<int> id = TryParseInt(name);
    const bool isOurs = id && *id >= 0 && *id < std::numeric_limits<int>::max() / 2 && std::to_string(*id) == name;
    return isOurs ? id : std::nullopt;
}
}

StringsBucketsStreamFileProviderBackuped::StringsBucketsStreamFileProviderBackuped(
    LocalFileIo& io, Path bucketsFolderPath, Path bucketsTempFolderPath, Path bucketsBackupFolderPath,
    IInternalLogger& logger)
    : _io(io),
      _bucketsFolderPath(std::move(bucketsFolderPath)),
      _bucketsTempFolderPath(std::move(bucketsTempFolderPath)),
      _bucketsBackupFolderPath(std::move(bucketsBackupFolderPath)),
      _logger(logger)
{
}

void StringsBucketsStreamFileProviderBackuped::Initialize()
{
    const bool hasFolders = _io.TryEnsureDirectory(_bucketsFolderPath, _logger) &&
                            _io.TryEnsureDirectory(_bucketsTempFolderPath, _logger) &&
                            _io.TryEnsureDirectory(_bucketsBackupFolderPath, _logger);
    const auto files = hasFolders ? _io.TryGetFiles(_bucketsFolderPath, _logger) : std::nullopt;
    for (const FileRecord& file : files.value_or(std::vector<FileRecord>()))
    {
        if (const std::optional<int> id = BucketIdOf(file.FullPath))
            Register(*id);
        else
            _io.TryDeleteFile(file.FullPath, _logger);
    }
    if (_buckets.empty())
        Reset();
    _reading = {OldestId(), 0};
}

int StringsBucketsStreamFileProviderBackuped::StreamSave(const std::string& value, int maxBucketSize)
{
    if (_buckets.empty())
        Reset();
    Bucket* bucket = &_buckets.at(NewestId());
    bucket->File.TryCreateFiles();
    if (bucket->File.FileLength() > maxBucketSize || bucket->HidesLines())
        bucket = &Register(NewestId() + 1);
    if (bucket->HidesLines())
        return UnknownBucketId;

    const bool pushesOutOldest = bucket->File.MemoryLinesCount() == TextFileStorage::MaxMemoryLines;
    if (!bucket->File.AddLine(value))
        return UnknownBucketId;
    bucket->FirstLine += pushesOutOldest;
    bucket->FirstLineOfBackup = bucket->FirstLine;
    return NewestId();
}

BucketLines StringsBucketsStreamFileProviderBackuped::StreamRead(int possibleByteSizeToReadLines)
{
    if (_buckets.empty())
        Reset();
    const int id = _reading.BucketId;
    Bucket& bucket = _buckets.at(id);
    if (bucket.HidesLines() && !bucket.File.TryCreateFiles())
        return {};
    if (_reading.Line < bucket.FirstLine)
    {
        // The lines in between were kept in memory, and were dropped when that was full.
        bucket.FirstLiveLine += bucket.FirstLine - _reading.Line;
        _reading.Line = bucket.FirstLine;
    }

    std::optional<LinesRead> lines = ReadMainOrBackup(bucket, possibleByteSizeToReadLines);
    if (!lines)
    {
        // The queue must not stall on a damaged file.
        Drop(id);
        return {};
    }
    _reading.Line += int(lines->Read.size());
    bucket.LinesInUse += int(lines->Read.size());
    const bool isNewest = id == NewestId();
    if (lines->IsAllDataRead && !isNewest)
    {
        const bool isSpent = bucket.FirstLine == _reading.Line && bucket.File.FileLength() == 0;
        _reading = {_buckets.upper_bound(id)->first, 0};
        if (isSpent)
            Drop(id);
    }
    return {id, std::move(lines->Read), lines->IsAllDataRead && isNewest};
}

std::optional<LinesRead> StringsBucketsStreamFileProviderBackuped::ReadMainOrBackup(Bucket& bucket, int budget)
{
    try
    {
        return bucket.File.StreamReadLines(_reading.Line - bucket.FirstLine, budget);
    }
    catch (const std::exception&)
    {
        // TextFileStorage has already logged the error.
    }
    std::optional<LinesRead> lines;
    _io.TryRun(
        [&] { lines = bucket.File.StreamReadLinesBackup(_reading.Line - bucket.FirstLineOfBackup, budget); },
        "bucket-read:" + _bucketsFolderPath.string(), _logger);
    return lines;
}

void StringsBucketsStreamFileProviderBackuped::StreamDelete(int bucketId, int linesCount)
{
    if (const auto dropped = _linesInUseOfDropped.find(bucketId); dropped != _linesInUseOfDropped.end())
    {
        const int gone = std::min(linesCount, dropped->second);
        linesCount -= gone;
        if ((dropped->second -= gone) == 0)
            _linesInUseOfDropped.erase(dropped);
    }
    if (const auto found = _buckets.find(bucketId); found != _buckets.end())
    {
        Bucket& bucket = found->second;
        const int count = std::clamp(linesCount, 0, bucket.LinesInUse);
        bucket.LinesInUse -= count;
        bucket.FirstLiveLine += count;
    }

    // This also retries buckets whose finished lines could not be deleted earlier.
    std::vector<int> due;
    for (const auto& [id, bucket] : _buckets)
        if (bucket.FirstLiveLine > bucket.FirstLine)
            due.push_back(id);
    for (const int id : due)
        DeleteFinishedLines(id);
}

void StringsBucketsStreamFileProviderBackuped::DeleteFinishedLines(int bucketId)
{
    Bucket& bucket = _buckets.at(bucketId);
    bucket.File.TryCreateFiles();
    if (bucket.HidesLines())
        return;
    const LinesDeletion result = bucket.File.DeleteFirstLines(bucket.FirstLiveLine - bucket.FirstLine);
    if (result == LinesDeletion::Failed)
        return;
    bucket.FirstLineOfBackup = std::exchange(bucket.FirstLine, bucket.FirstLiveLine);

    // The newest bucket is only dropped when it is the last one left, so that the numbering starts over.
    const bool mayGo = bucketId != NewestId() || (_buckets.size() == 1 && bucketId != FirstBucketId);
    if (result == LinesDeletion::FileEmpty && mayGo)
        Drop(bucketId);
}

int StringsBucketsStreamFileProviderBackuped::DeleteOldestBucket()
{
    if (_buckets.empty() || NewestId() == FirstBucketId)
        return FirstBucketId;
    const int id = OldestId();
    Drop(id);
    return id;
}

StringsBucketsStreamFileProviderBackuped::Bucket& StringsBucketsStreamFileProviderBackuped::Register(int bucketId)
{
    const std::string name = std::to_string(bucketId);
    TextFileStorage file(
        _io, _bucketsFolderPath / name, _bucketsTempFolderPath / name, _bucketsBackupFolderPath / name, _logger);
    Bucket& bucket = _buckets.emplace(bucketId, Bucket{std::move(file)}).first->second;
    bucket.File.TryCreateFiles();
    return bucket;
}

void StringsBucketsStreamFileProviderBackuped::Reset()
{
    Register(FirstBucketId);
    _reading = {};
}

void StringsBucketsStreamFileProviderBackuped::Drop(int bucketId)
{
    const bool wasNewest = bucketId == NewestId();
    Bucket& bucket = _buckets.at(bucketId);
    if (bucket.LinesInUse > 0)
        _linesInUseOfDropped[bucketId] += bucket.LinesInUse;
    bucket.File.TryDeleteFiles();
    _buckets.erase(bucketId);

    if (_buckets.empty())
        return Reset();
    if (wasNewest)
        Register(bucketId);
    if (_reading.BucketId == bucketId)
        _reading = {_buckets.lower_bound(bucketId)->first, 0};
}
}
