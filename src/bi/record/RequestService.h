#pragma once

#include "bi/IBiAnalytics.h"

#include <optional>

namespace Bi
{
class EventsFilter;
class FinalEventFormHandler;
class IEventReceiveHandler;
class RequestEventsSendingOrganizer;

// Every event passes through here: through the filter, into a record, to the sender and to the listeners.
class RequestService
{
public:
    // If the organizer is null, the records only reach the listeners.
    RequestService(
        const EventsFilter& eventsFilter, FinalEventFormHandler& finalEventFormHandler,
        RequestEventsSendingOrganizer* organizer, IEventReceiveHandler& eventReceiveHandler,
        IInternalLogger& internalLogger);

    void SendEvent(const std::string& eventName, const Json& eventData);
    // For a record that was made earlier.
    void SendEventCached(const std::string& eventName, const std::string& eventJson);
    void SendEvents(const std::vector<BiEventEntry>& eventEntries);

private:
    // Returns nothing if the filter rejects the event.
    std::optional<std::string> FormRecord(const std::string& eventName, const Json& eventData);
    void Send(const std::string& eventName, const std::string& eventJson);

    const EventsFilter& _filter;
    FinalEventFormHandler& _form;
    RequestEventsSendingOrganizer* _organizer;
    IEventReceiveHandler& _receiveHandler;
    IInternalLogger& _logger;
};
}
