#include "bi/sending/RequestEventsQueueProvider.h"

#include "base/json/Json.h"
#include "bi/BiSettings.h"
#include "bi/sending/RequestEventsQueueStorage.h"

namespace Bi
{
namespace
{
bool IsJsonObject(const std::string& line)
{
    try
    {
        return Json::Parse(line).IsObject();
    }
    catch (const std::exception&)
    {
        return false;
    }
}
}

void RequestEventsQueueProvider::Initialize()
{
    _storage.Initialize();
    FillQueueCacheFromStorage();
}

void RequestEventsQueueProvider::AddEvent(const std::string& eventData)
{
    const bool hasRoom = FreeSpace() >= 0;
    if (_storage.StreamSaveNewEvent(eventData) == UnknownBucketId)
    {
        if (hasRoom)
            Enqueue(UnknownBucketId, eventData);
    }
    // A stored line is always read back from its file, because only the files keep track of what has been read.
    else if (_isAllInMemory && hasRoom)
        FillQueueCacheFromStorage();
    else
        _isAllInMemory = false;
}

const RequestEventsQueueEventInfo* RequestEventsQueueProvider::TrySeeNextEvent()
{
    if (_window.empty() && !_isAllInMemory)
        FillQueueCacheFromStorage();
    return _window.empty() ? nullptr : &_window.front();
}

std::optional<RequestEventsQueueEventInfo> RequestEventsQueueProvider::GetEventFromQueueCache()
{
    if (!TrySeeNextEvent())
        return std::nullopt;
    RequestEventsQueueEventInfo event = std::move(_window.front());
    _window.pop_front();
    _windowSize -= event.SizeInBytes;
    if (!_isAllInMemory && FreeSpace() > _settings.Config.BatchSize)
        FillQueueCacheFromStorage();
    return event;
}

void RequestEventsQueueProvider::DeleteLastEvents(const EventsPerBucket& eventsCountBucketIdMap)
{
    for (const auto& [bucketId, count] : eventsCountBucketIdMap)
        if (bucketId != UnknownBucketId)
            _storage.StreamDeleteNextEvents(bucketId, count);
}

void RequestEventsQueueProvider::FillQueueCacheFromStorage()
{
    int emptyReads = 0;
    do
    {
        BucketLines lines = _storage.StreamReadNextEvents(FreeSpace());
        _isAllInMemory = lines.IsAllDataRead;
        // Only failed reads are counted, since they could repeat forever. Skipping an empty bucket is progress.
        emptyReads = lines.BucketId == UnknownBucketId ? emptyReads + 1 : 0;
        for (std::string& line : lines.Read)
            Enqueue(lines.BucketId, std::move(line));
    } while (!_isAllInMemory && FreeSpace() >= 0 && emptyReads < MaxEmptyStorageReadsInRow);
}

void RequestEventsQueueProvider::Enqueue(int bucketId, std::string line)
{
    const int size = GetSizeInBytes(line);
    // The text of an invalid line is dropped, because it would spoil the whole batch.
    _window.push_back({bucketId, IsJsonObject(line) ? std::move(line) : std::string(), size});
    _windowSize += size;
}

int RequestEventsQueueProvider::FreeSpace() const
{
    return _settings.Config.EventsCacheSize - _windowSize;
}
}
