#include "bi/sending/RequestEventsQueueStorage.h"

#include "bi/BiSettings.h"

namespace Bi
{
RequestEventsQueueStorage::RequestEventsQueueStorage(
    const BiSettings& settings, LocalFileIo& io, IStringsStreamFileProvider& provider, IInternalLogger& logger,
    Path eventsStorageFolderPath)
    : _settings(settings),
      _io(io),
      _provider(provider),
      _logger(logger),
      _folder(eventsStorageFolderPath.empty() ? settings.FilePath.EventsStorageFolderPath() : eventsStorageFolderPath)
{
}

int RequestEventsQueueStorage::StreamSaveNewEvent(const std::string& eventData)
{
    const int bucketId = _provider.StreamSave(eventData, _settings.Config.EventsBucketSize);
    CheckStorageSizeAndCleanIfNeed();
    return bucketId;
}

bool RequestEventsQueueStorage::IsStorageFull() const
{
    int64_t size = 0;
    if (const auto files = _io.TryGetFiles(_folder, _logger))
        for (const FileRecord& file : *files)
            size += file.Length;
    return size > _settings.Config.EventsStorageTotalSize;
}

void RequestEventsQueueStorage::DeleteOldestBucket()
{
    OnStorageOldestBucketDelete(_provider.DeleteOldestBucket());
}

void RequestEventsQueueStorage::CheckStorageSizeAndCleanIfNeed()
{
    if (IsStorageFull())
        DeleteOldestBucket();
}
}
