#include "bi/sending/RequestEventsSendingOrganizer.h"

#include "bi/BiSettings.h"
#include "bi/checking/EventsReceiveAndSendValidator.h"
#include "bi/IInternalLogger.h"
#include "engine/frame/Wait.h"

namespace Bi
{
RequestEventsSendingOrganizer::RequestEventsSendingOrganizer(
    const BiSettings& settings, RequestEventsQueueProvider& queueProvider, RequestEventsBatchFactory& batchFactory,
    ISendEventService& sendService, ITextFileStorage& cacheBucket, EventsReceiveAndSendValidator& validator,
    IInternalLogger& logger)
    : _settings(settings),
      _queue(queueProvider),
      _batchFactory(batchFactory),
      _sendService(sendService),
      _cacheBucket(cacheBucket),
      _validator(validator),
      _logger(logger)
{
}

void RequestEventsSendingOrganizer::Initialize()
{
    const Lines unfinished = ReadCacheBucket();
    for (const std::string& line : unfinished)
        if (!line.empty())
            _queue.AddEvent(line);
    // Delete them only now: if the process dies in between, they must still be stored somewhere.
    if (!unfinished.empty())
        _cacheBucket.StreamDeleteAllLines();
    TrySendEventsRequest();
}

Lines RequestEventsSendingOrganizer::ReadCacheBucket()
{
    for (const auto read : {&ITextFileStorage::StreamReadAllLines, &ITextFileStorage::StreamReadAllLinesBackup})
    {
        try
        {
            return (_cacheBucket.*read)();
        }
        catch (const std::exception&)
        {
            // TextFileStorage has already logged the error.
        }
    }
    return {};
}

void RequestEventsSendingOrganizer::SendEvents(const Lines& eventJsons)
{
    for (const std::string& line : eventJsons)
        if (!line.empty())
            _queue.AddEvent(line);
    TrySendEventsRequest();
}

Task<> RequestEventsSendingOrganizer::SendSingle(std::string eventJson)
{
    _cacheBucket.StreamAddLineAndSave(eventJson);
    const RequestStatusCode status = co_await Attempt(eventJson);
    if (status == RequestStatusCode::Success)
        _logger.Try([&] { _validator.RegisterSuccessfulEventSending(eventJson); });
    if (status == RequestStatusCode::ConnectionError)
        _queue.AddEvent(eventJson);
    _cacheBucket.StreamDeleteLine(eventJson);
    if (status == RequestStatusCode::ConnectionError)
        TrySendEventsRequest();
}

void RequestEventsSendingOrganizer::TrySendEventsRequest()
{
    if (_isRequestInProgress)
        return;
    if (!_batch.IsFull)
        _batchFactory.AddToBatchNextEvents(_batch);
    // There may have been invalid lines only, which still have to be deleted from their files.
    if (_batch.Text.empty())
        return FinishBatch();

    if (_batch.IsFull)
    {
        if (auto countdown = std::exchange(_countdown, std::nullopt))
            countdown->Cancel();
        SendRequest();
    }
    else if (!_countdown)
        SendAfterCountdown(_countdown.emplace().Token());
}

Task<> RequestEventsSendingOrganizer::SendAfterCountdown(CancelToken token)
{
    co_await Wait::Seconds(_settings.Config.EventsSendingCountdown, token);
    _countdown.reset();
    SendRequest();
}

Task<> RequestEventsSendingOrganizer::SendRequest()
{
    _isRequestInProgress = true;
    const std::string payload = "[" + _batch.Text + "]";
    const RequestStatusCode status = co_await Attempt(payload);
    if (status != RequestStatusCode::ConnectionError)
        FinishBatch();
    if (status == RequestStatusCode::Success)
        _logger.Try([&] { _validator.RegisterSuccessfulEventsSending(payload); });

    co_await Wait::Seconds(_settings.Config.EventsSendingCooldown);
    _isRequestInProgress = false;
    TrySendEventsRequest();
}

Task<RequestStatusCode> RequestEventsSendingOrganizer::Attempt(std::string payload)
{
    try
    {
        co_return (co_await _sendService.SendEvent(std::move(payload))).StatusCode;
    }
    catch (const TaskCancelled&)
    {
        throw;
    }
    catch (...)
    {
        // Logged only once, since the same error would return with every event and every attempt.
        if (!std::exchange(_hasAttemptThrown, true))
            _logger.LogException(std::current_exception());
        co_return RequestStatusCode::ConnectionError;
    }
}

void RequestEventsSendingOrganizer::FinishBatch()
{
    _queue.DeleteLastEvents(std::exchange(_batch, {}).Counts);
}
}
