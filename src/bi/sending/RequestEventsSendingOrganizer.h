#pragma once

#include "base/tasks/CancelToken.h"
#include "bi/files/ITextFileStorage.h"
#include "bi/sending/ISendEventService.h"
#include "bi/sending/RequestEventsBatchFactory.h"

namespace Bi
{
class EventsReceiveAndSendValidator;
class IInternalLogger;

// Sends each record at once and alone; until the answer is there, its line lies in the cache bucket. What fails for
// want of a connection joins the queue and leaves in batches, one at a time, for as long as it takes. Sending twice is
// allowed, losing is not.
class RequestEventsSendingOrganizer : public Object
{
public:
    RequestEventsSendingOrganizer(
        const BiSettings& settings, RequestEventsQueueProvider& queueProvider, RequestEventsBatchFactory& batchFactory,
        ISendEventService& sendService, ITextFileStorage& cacheBucket, EventsReceiveAndSendValidator& validator,
        IInternalLogger& logger);

    // Queues what the last run did not finish and begins to send. The queue has been read before.
    void Initialize();
    void SendEvent(const std::string& eventJson) { SendSingle(eventJson); }
    // These go straight to the queue.
    void SendEvents(const Lines& eventJsons);

private:
    Task<> SendSingle(std::string eventJson);
    Lines ReadCacheBucket();
    void TrySendEventsRequest();
    Task<> SendAfterCountdown(CancelToken token);
    Task<> SendRequest();
    Task<RequestStatusCode> Attempt(std::string payload);
    void FinishBatch();

    const BiSettings& _settings;
    RequestEventsQueueProvider& _queue;
    RequestEventsBatchFactory& _batchFactory;
    ISendEventService& _sendService;
    ITextFileStorage& _cacheBucket;
    EventsReceiveAndSendValidator& _validator;
    IInternalLogger& _logger;

    EventsBatch _batch;
    // Lets a batch that is not full wait for more events.
    std::optional<CancelSource> _countdown;
    // From a batch's request until the end of the cooldown after it.
    bool _isRequestInProgress = false;
    bool _hasAttemptThrown = false;
};
}
