#pragma once

#include "base/events/Event.h"
#include "bi/files/IStringsStreamFileProvider.h"
#include "bi/files/LocalFileIo.h"

namespace Bi
{
class BiSettings;

// The files of the queue. When they exceed the allowed total size, the oldest events are dropped.
class RequestEventsQueueStorage
{
public:
    // The folder in which the provider keeps its files. If it is empty, the one from the settings is used.
    RequestEventsQueueStorage(
        const BiSettings& settings, LocalFileIo& io, IStringsStreamFileProvider& provider, IInternalLogger& logger,
        Path eventsStorageFolderPath = {});

    const Path& EventsStorageFolderPath() const { return _folder; }

    void Initialize() { _provider.Initialize(); }
    // Returns the bucket that has taken the event.
    int StreamSaveNewEvent(const std::string& eventData);
    BucketLines StreamReadNextEvents(int possibleByteSizeToRead)
    {
        return _provider.StreamRead(possibleByteSizeToRead);
    }
    void StreamDeleteNextEvents(int bucketId, int count) { _provider.StreamDelete(bucketId, count); }

    bool IsStorageFull() const;
    void DeleteOldestBucket();
    void CheckStorageSizeAndCleanIfNeed();

    Event<int> OnStorageOldestBucketDelete;

private:
    const BiSettings& _settings;
    LocalFileIo& _io;
    IStringsStreamFileProvider& _provider;
    IInternalLogger& _logger;
    Path _folder;
};
}
