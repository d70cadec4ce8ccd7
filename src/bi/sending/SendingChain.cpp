#include "bi/sending/SendingChain.h"

#include "bi/BiSettings.h"

namespace Bi
{
TextFileStorage CacheBucketFactory::CreateTemporaryBucket(
    const BiSettings& settings, LocalFileIo& io, IInternalLogger& logger)
{
    const BiFilePaths& folders = settings.FilePath;
    const std::string name = std::to_string(CacheBucketId);
    const Path path = folders.CacheBucketEventStorageFolderPath() / name;
    TextFileStorage bucket(
        io, path, folders.CacheBucketEventTempStoragePath() / name, folders.CacheBucketEventBackupStoragePath() / name,
        logger);
    if (!bucket.TryCreateFiles())
        logger.Log(
            LogTag::System, "Sending cache bucket storage is unavailable, using in-memory fallback: " + path.string());
    return bucket;
}

SendingChain::SendingChain(
    const BiSettings& settings, IDataContainer& dataContainer, LocalFileIo& io, ISendEventService& sendService,
    EventsReceiveAndSendValidator& validator, IInternalLogger& logger)
    : _buckets(
          io, settings.FilePath.EventsStorageFolderPath(), settings.FilePath.BiModuleTempFolderPath(),
          settings.FilePath.EventsStorageBackupFolderPath(), logger),
      _storage(settings, io, _buckets, logger),
      _queue(settings, _storage),
      _batchFactory(dataContainer, settings, _queue),
      _cacheBucket(CacheBucketFactory::CreateTemporaryBucket(settings, io, logger)),
      _organizer(settings, _queue, _batchFactory, sendService, _cacheBucket, validator, logger)
{
}

void SendingChain::Initialize()
{
    _queue.Initialize();
    _organizer.Initialize();
}
}
