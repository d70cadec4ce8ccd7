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
    // By event id.
    using Counts = OrderedMap<std::string, int>;

    explicit EventsReceiveAndSendValidator(IDataContainer& dataContainer) : _data(dataContainer) {}

    bool GetEnabled() const;
    void SetEnabled(bool value);

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override;
    void RegisterSuccessfulEventSending(const std::string& eventJson);
    void RegisterSuccessfulEventsSending(const std::string& eventsJsonBatch);

    // These two count also while it is off.
    void AddReceiveEvent(const std::string& eventJson);
    void AddEventToSuccess(const std::string& eventId);

    Counts& GetReceivedEventsIdMap();
    void SetReceivedEventsIdMap(Counts counts);
    void SaveReceivedEventsIdMap();
    Counts& GetSentEventsIdMap();
    void SetSentEventsIdMap(Counts counts);
    void SaveSentEventsIdMap();

    std::string GetCurrentValidationInfo();

private:
    Counts& Load(std::optional<Counts>& counts, const char* key);

    IDataContainer& _data;
    std::optional<Counts> _received;
    std::optional<Counts> _sent;
    // What the last report named as waiting, and whether it was confirmed since.
    std::map<std::string, bool> _waiting;
};
}
