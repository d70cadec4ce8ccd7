#pragma once

#include "base/tasks/CancelToken.h"
#include "bi/files/ITextFileStorage.h"
#include "bi/sending/ISendEventService.h"
#include "bi/sending/RequestEventsBatchFactory.h"

namespace Bi
{
class EventsReceiveAndSendValidator;
class IInternalLogger;

// Sends each record immediately, in a request of its own. Until the server answers, its line is kept in the cache
// bucket. If there is no connection, the record joins the queue, which is sent in batches, one at a time, until that
// succeeds. A record may arrive twice, but it must not be lost.
class RequestEventsSendingOrganizer : public Object
{
public:
    RequestEventsSendingOrganizer(
        const BiSettings& settings, RequestEventsQueueProvider& queueProvider, RequestEventsBatchFactory& batchFactory,
        ISendEventService& sendService, ITextFileStorage& cacheBucket, EventsReceiveAndSendValidator& validator,
        IInternalLogger& logger);

    // Queues what the last run did not finish, and starts to send. The queue must be initialised first.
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
    // True from the request of a batch until the end of the cooldown after it.
    bool _isRequestInProgress = false;
    bool _hasAttemptThrown = false;
};
}
