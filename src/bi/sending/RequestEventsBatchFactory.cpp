#include "bi/sending/RequestEventsBatchFactory.h"

#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"

namespace Bi
{
void RequestEventsBatchFactory::AddToBatchNextEvents(EventsBatch& batch)
{
    // Line breaks make it easier for testers to read a batch on the server.
    const char* separator = _data.GetBool(BiSavedKeys::IsTest, false) ? ",\n" : ",";
    batch.IsFull = false;
    while (const RequestEventsQueueEventInfo* next = _queue.TrySeeNextEvent())
    {
        if (!next->EventData.empty())
        {
            if (!batch.Text.empty())
            {
                batch.IsFull = DataSizeInBytesHasReachedTheLimit(batch.SizeInBytes + next->SizeInBytes);
                if (batch.IsFull)
                    return;
                batch.Text += separator;
            }
            batch.Text += next->EventData;
            batch.SizeInBytes += next->SizeInBytes;
        }
        ++batch.Counts[next->BucketId];
        _queue.GetEventFromQueueCache();
    }
}

bool RequestEventsBatchFactory::DataSizeInBytesHasReachedTheLimit(int size) const
{
    return _settings.Config.BatchSize < size;
}
}
