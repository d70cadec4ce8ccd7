#include "bi/checking/EventsReceiveAndSendValidator.h"

#include "base/json/Records.h"
#include "base/text/Format.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"
#include "bi/record/PropertyContainer.h"

namespace Bi
{
namespace
{
std::string RequiredEventId(const Json& record)
{
    return record.At(BiContainerKeys::System).At("event_id").AsText();
}
}

bool EventsReceiveAndSendValidator::GetEnabled() const
{
    return _data.GetBool(BiSavedKeys::TestValidatorEnabled, false);
}

void EventsReceiveAndSendValidator::SetEnabled(bool value)
{
    _data.SetBool(BiSavedKeys::TestValidatorEnabled, value);
}

// Damaged counts start over; otherwise every event would fail on them.
EventsReceiveAndSendValidator::Counts& EventsReceiveAndSendValidator::Load(
    std::optional<Counts>& counts, const char* key)
{
    if (counts)
        return *counts;
    try
    {
        return counts.emplace(ReadRecord<Counts>(_data.GetString(key, "")));
    }
    catch (const std::exception&)
    {
        _data.SetString(key, "{}");
        return counts.emplace();
    }
}

EventsReceiveAndSendValidator::Counts& EventsReceiveAndSendValidator::GetReceivedEventsIdMap()
{
    return Load(_received, BiSavedKeys::TestValidatorReceivedEventsIdMap);
}

void EventsReceiveAndSendValidator::SetReceivedEventsIdMap(Counts counts)
{
    _received = std::move(counts);
    SaveReceivedEventsIdMap();
}

void EventsReceiveAndSendValidator::SaveReceivedEventsIdMap()
{
    _data.SetString(BiSavedKeys::TestValidatorReceivedEventsIdMap, WriteRecord(GetReceivedEventsIdMap()));
}

EventsReceiveAndSendValidator::Counts& EventsReceiveAndSendValidator::GetSentEventsIdMap()
{
    return Load(_sent, BiSavedKeys::TestValidatorSentEventsIdMap);
}

void EventsReceiveAndSendValidator::SetSentEventsIdMap(Counts counts)
{
    _sent = std::move(counts);
    SaveSentEventsIdMap();
}

void EventsReceiveAndSendValidator::SaveSentEventsIdMap()
{
    _data.SetString(BiSavedKeys::TestValidatorSentEventsIdMap, WriteRecord(GetSentEventsIdMap()));
}

void EventsReceiveAndSendValidator::HandleReceiveEvent(const std::string&, const std::string& eventJson)
{
    if (GetEnabled())
        AddReceiveEvent(eventJson);
}

void EventsReceiveAndSendValidator::AddReceiveEvent(const std::string& eventJson)
{
    ++GetReceivedEventsIdMap()[RequiredEventId(Json::Parse(eventJson))];
    SaveReceivedEventsIdMap();
}

void EventsReceiveAndSendValidator::RegisterSuccessfulEventSending(const std::string& eventJson)
{
    if (GetEnabled())
        AddEventToSuccess(RequiredEventId(Json::Parse(eventJson)));
}

void EventsReceiveAndSendValidator::RegisterSuccessfulEventsSending(const std::string& eventsJsonBatch)
{
    if (!GetEnabled())
        return;
    const Json batch = Json::Parse(eventsJsonBatch);
    for (const Json& record : batch.Items())
        AddEventToSuccess(RequiredEventId(record));
}

void EventsReceiveAndSendValidator::AddEventToSuccess(const std::string& eventId)
{
    ++GetSentEventsIdMap()[eventId];
    if (const auto waiting = _waiting.find(eventId); waiting != _waiting.end())
        waiting->second = true;
    SaveSentEventsIdMap();
}

std::string EventsReceiveAndSendValidator::GetCurrentValidationInfo()
{
    if (!GetEnabled())
        return "Cannot get events validation info: BI events validator is disabled.";

    std::string report;
    if (const size_t confirmed = std::erase_if(_waiting, [](const auto& entry) { return entry.second; }))
        report += Format(
            "After the last check, {0} events were successfully sent from the events waiting to be sent.\n\n",
            confirmed);
    int number = 0;
    for (const auto& [id, count] : GetReceivedEventsIdMap())
    {
        if (count > 1)
            report += Format("!! Received {0} duplicates for sending: {1}\n", count, id);
        else if (!GetSentEventsIdMap().Contains(id))
        {
            report += Format("{0}. Waits for sending: {1}\n", ++number, id);
            _waiting.try_emplace(id, false);
        }
    }
    for (const auto& [id, count] : GetSentEventsIdMap())
        if (count > 1)
            report += Format("!! Has sent to server {0} duplicates: {1}\n", count, id);

    if (report.empty())
        return "Events validation info: Currently, all events accepted into BI have been sent to the server.";
    return "Events validation info:\n\n" + report;
}
}
