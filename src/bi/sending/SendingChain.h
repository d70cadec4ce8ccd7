#pragma once

#include "bi/files/StringsBucketsStreamFileProviderBackuped.h"
#include "bi/sending/RequestEventsQueueStorage.h"
#include "bi/sending/RequestEventsSendingOrganizer.h"

namespace Bi
{
namespace CacheBucketFactory
{
constexpr int CacheBucketId = -1;

// Creates the line file for the records that are being sent one by one.
TextFileStorage CreateTemporaryBucket(const BiSettings& settings, LocalFileIo& io, IInternalLogger& logger);
}

// Everything between a finished record and the request: files, queue, batches and their organizer. It exists only if
// there is a server.
class SendingChain
{
public:
    SendingChain(
        const BiSettings& settings, IDataContainer& dataContainer, LocalFileIo& io, ISendEventService& sendService,
        EventsReceiveAndSendValidator& validator, IInternalLogger& logger);

    // Reads what earlier runs have left and begins to send it.
    void Initialize();
    RequestEventsSendingOrganizer& Organizer() { return _organizer; }

private:
    StringsBucketsStreamFileProviderBackuped _buckets;
    RequestEventsQueueStorage _storage;
    RequestEventsQueueProvider _queue;
    RequestEventsBatchFactory _batchFactory;
    TextFileStorage _cacheBucket;
    RequestEventsSendingOrganizer _organizer;
};
}
