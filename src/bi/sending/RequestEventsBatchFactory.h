#pragma once

#include "bi/sending/RequestEventsQueueProvider.h"

namespace Bi
{
class IDataContainer;

struct EventsBatch
{
    // The records with commas between them, without brackets.
    std::string Text;
    int SizeInBytes = 0;
    // True if the next event did not fit any more.
    bool IsFull = false;
    EventsPerBucket Counts;
};

// Makes batches of the events in the queue.
class RequestEventsBatchFactory
{
public:
    RequestEventsBatchFactory(
        IDataContainer& dataContainer, const BiSettings& settings, RequestEventsQueueProvider& queueProvider)
        : _data(dataContainer),
          _settings(settings),
          _queue(queueProvider)
    {
    }

    // Takes events while they fit; an empty batch takes its first one whatever its size.
    void AddToBatchNextEvents(EventsBatch& batch);
    bool DataSizeInBytesHasReachedTheLimit(int size) const;

private:
    IDataContainer& _data;
    const BiSettings& _settings;
    RequestEventsQueueProvider& _queue;
};
}
