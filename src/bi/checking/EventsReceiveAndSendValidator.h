#pragma once

#include "base/collections/OrderedMap.h"
#include "bi/record/IEventReceiveHandler.h"

#include <map>
#include <optional>

class Json;

namespace Bi
{
class IDataContainer;

// For developers: while it is on, it counts the ids of accepted and of confirmed records, also over several runs, and
// tells which still wait and which came twice. A record without an id is an error.
class EventsReceiveAndSendValidator : public IEventReceiveHandler
{
public:
    explicit EventsReceiveAndSendValidator(IDataContainer& dataContainer) : _data(dataContainer) {}

    bool GetEnabled() const;
    void SetEnabled(bool value);

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override;
    void RegisterSuccessfulEventSending(const std::string& eventJson);
    void RegisterSuccessfulEventsSending(const std::string& eventsJsonBatch);

    std::string GetCurrentValidationInfo();

private:
    using Counts = OrderedMap<std::string, int>;

    Counts& ReceivedEventsIdMap();
    Counts& SentEventsIdMap();
    void AddEventToSuccess(const std::string& eventId);

    IDataContainer& _data;
    std::optional<Counts> _received;
    std::optional<Counts> _sent;
    // What the last report named as waiting, and whether it was confirmed since.
    std::map<std::string, bool> _waiting;
};
}
