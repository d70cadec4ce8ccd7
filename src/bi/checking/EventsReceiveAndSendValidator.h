#pragma once

#include "base/collections/OrderedMap.h"
#include "bi/record/IEventReceiveHandler.h"

#include <map>
#include <optional>

class Json;

namespace Bi
{
class IDataContainer;

// For developers. While it is on, it counts the ids of accepted and of confirmed records, even across runs, and reports
// which records are still waiting and which came twice. Throws if a record has no id.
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

    // These two count even while the validator is switched off.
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
    // The events that earlier reports listed as waiting, and whether each has been confirmed since.
    std::map<std::string, bool> _waiting;
};
}
