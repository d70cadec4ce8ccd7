#include "bi/record/FinalEventFormHandler.h"

#include <map>

namespace Bi
{
int BiEventVersionMapper::VersionOf(std::string_view eventName)
{
    static const std::map<std::string_view, int> versions = {
        {"ad_available", 2}, {"ad_requested", 2},    {"ad_loaded", 2},       {"ad_started", 2},
        {"ad_finished", 2},  {"currency_income", 1}, {"currency_outcome", 1}};
    const auto found = versions.find(eventName);
    return found == versions.end() ? 0 : found->second;
}

Json FinalEventFormHandler::ConvertToFinalEventForm(const std::string& eventName, const Json& eventData)
{
    Json record = Json::Object();
    for (PropertyContainer* container : _containers)
        record.Set(container->Key(), container->Aggregate());

    Json& event = record.Set(BiContainerKeys::Event, Json::Object());
    event.Set(BiEventKeys::EventName, eventName);
    if (!eventData.IsNull())
        event.Set(BiEventKeys::EventData, eventData);
    if (const int version = BiEventVersionMapper::VersionOf(eventName); version > 0)
        event.Set(BiEventKeys::EventVersion, version);
    return record;
}

std::string GetEventIdFromEvent(const Json& record)
{
    const Json* mainData = record.Find(BiContainerKeys::System);
    const Json* id = mainData ? mainData->Find("event_id") : nullptr;
    return id && id->IsText() ? id->AsText() : std::string();
}

std::string GetEventIdFromEvent(const std::string& json)
{
    try
    {
        return GetEventIdFromEvent(Json::Parse(json));
    }
    catch (const std::exception&)
    {
        return {};
    }
}

std::string GetEventIdFromEventsArray(const std::string& jsonArray)
{
    const Json records = Json::Parse(jsonArray);
    std::string ids;
    for (const Json& record : records.Items())
        ids += GetEventIdFromEvent(record) + "\n";
    return ids;
}
}
