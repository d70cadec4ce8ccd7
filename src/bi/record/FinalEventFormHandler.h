#pragma once

#include "bi/record/PropertyContainer.h"

namespace Bi
{
namespace BiEventKeys
{
constexpr const char* EventName = "event_name";
constexpr const char* EventData = "event_data";
constexpr const char* EventVersion = "event_version";
}

namespace BiEventVersionMapper
{
// Which form of an event the server is to expect; 0 for the first.
int VersionOf(std::string_view eventName);
}

// Makes the record that goes to the server: the blocks of the containers, then the event.
class FinalEventFormHandler
{
public:
    explicit FinalEventFormHandler(std::vector<PropertyContainer*> propertyContainers)
        : _containers(std::move(propertyContainers))
    {
    }

    Json ConvertToFinalEventForm(const std::string& eventName, const Json& eventData);

private:
    std::vector<PropertyContainer*> _containers;
};

// The id by which the server knows a record; empty when there is none.
std::string GetEventIdFromEvent(const Json& record);
std::string GetEventIdFromEvent(const std::string& json);
// Those of an array of records, each with a line break behind it. Anything but an array is an error.
std::string GetEventIdFromEventsArray(const std::string& jsonArray);
}
