#pragma once

#include "bi/IBiAnalytics.h"

#include <optional>

namespace Bi
{
class EventsFilter;
class FinalEventFormHandler;
class IEventReceiveHandler;
class RequestEventsSendingOrganizer;

// The one way of every event: through the filter, into a record, to the sender, and to whoever listens.
class RequestService
{
public:
    // Without an organizer the records are dropped once the listeners have heard of them.
    RequestService(
        const EventsFilter& eventsFilter, FinalEventFormHandler& finalEventFormHandler,
        RequestEventsSendingOrganizer* organizer, IEventReceiveHandler& eventReceiveHandler,
        IInternalLogger& internalLogger);

    void SendEvent(const std::string& eventName, const Json& eventData);
    // For a record that was made earlier.
    void SendEventCached(const std::string& eventName, const std::string& eventJson);
    void SendEvents(const std::vector<BiEventEntry>& eventEntries);

private:
    // Nothing when the filter refuses.
    std::optional<std::string> FormRecord(const std::string& eventName, const Json& eventData);
    void Send(const std::string& eventName, const std::string& eventJson);

    const EventsFilter& _filter;
    FinalEventFormHandler& _form;
    RequestEventsSendingOrganizer* _organizer;
    IEventReceiveHandler& _receiveHandler;
    IInternalLogger& _logger;
};
}
