#include "bi/record/RequestService.h"

#include "bi/record/EventsFilter.h"
#include "bi/record/FinalEventFormHandler.h"
#include "bi/record/IEventReceiveHandler.h"
#include "bi/sending/RequestEventsSendingOrganizer.h"

namespace Bi
{
RequestService::RequestService(
    const EventsFilter& eventsFilter, FinalEventFormHandler& finalEventFormHandler,
    RequestEventsSendingOrganizer* organizer, IEventReceiveHandler& eventReceiveHandler,
    IInternalLogger& internalLogger)
    : _filter(eventsFilter),
      _form(finalEventFormHandler),
      _organizer(organizer),
      _receiveHandler(eventReceiveHandler),
      _logger(internalLogger)
{
}

void RequestService::SendEvent(const std::string& eventName, const Json& eventData)
{
    const std::optional<std::string> record = FormRecord(eventName, eventData);
    if (!record)
        return;
    _logger.Log(LogTag::Event, "Sending event '" + eventName + "'");
    Send(eventName, *record);
}

void RequestService::SendEventCached(const std::string& eventName, const std::string& eventJson)
{
    if (eventJson.empty() || !_filter.IsNeedSendEvent(eventName))
        return;
    _logger.Log(LogTag::Event, "Sending event data:\n" + eventJson);
    Send(eventName, eventJson);
}

void RequestService::SendEvents(const std::vector<BiEventEntry>& eventEntries)
{
    Lines records;
    for (const BiEventEntry& entry : eventEntries)
    {
        if (const std::optional<std::string> record = FormRecord(entry.EventName, entry.EventData))
        {
            records.push_back(*record);
            _logger.Try([&] { _receiveHandler.HandleReceiveEvent(entry.EventName, *record); });
        }
    }
    if (_organizer)
        _organizer->SendEvents(records);
}

std::optional<std::string> RequestService::FormRecord(const std::string& eventName, const Json& eventData)
{
    const std::optional<std::string> correctedName = _filter.IsNeedSendEvent(eventName);
    if (!correctedName)
        return std::nullopt;
    return _form.ConvertToFinalEventForm(*correctedName, eventData).Write();
}

void RequestService::Send(const std::string& eventName, const std::string& eventJson)
{
    if (_organizer)
        _organizer->SendEvent(eventJson);
    _logger.Try([&] { _receiveHandler.HandleReceiveEvent(eventName, eventJson); });
}
}
