#pragma once

#include "base/collections/OrderedMap.h"

#include <deque>
#include <optional>
#include <string>

namespace Bi
{
class BiSettings;
class RequestEventsQueueStorage;

struct RequestEventsQueueEventInfo
{
    int BucketId = 0;
    // Empty if the line was no valid record: it is not sent, but still deleted from its file when its turn comes.
    std::string EventData;
    int SizeInBytes = 0;
};

// How many lines were taken from each bucket.
using EventsPerBucket = OrderedMap<int, int>;

// The events that wait for a batch: all of them in files, the oldest also in a window in memory.
class RequestEventsQueueProvider
{
public:
    static constexpr int MaxEmptyStorageReadsInRow = 3;

    RequestEventsQueueProvider(const BiSettings& settings, RequestEventsQueueStorage& storage)
        : _settings(settings),
          _storage(storage)
    {
    }

    void Initialize();
    void AddEvent(const std::string& eventData);
    // Null when nothing waits.
    const RequestEventsQueueEventInfo* TrySeeNextEvent();
    // Takes the next event. Its line stays in its file until DeleteLastEvents.
    std::optional<RequestEventsQueueEventInfo> GetEventFromQueueCache();
    void DeleteLastEvents(const EventsPerBucket& eventsCountBucketIdMap);

private:
    void FillQueueCacheFromStorage();
    void Enqueue(int bucketId, std::string line);
    int FreeSpace() const;

    const BiSettings& _settings;
    RequestEventsQueueStorage& _storage;
    std::deque<RequestEventsQueueEventInfo> _window;
    int _windowSize = 0;
    bool _isAllInMemory = false;
};
}
