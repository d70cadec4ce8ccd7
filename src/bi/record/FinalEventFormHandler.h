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
// The version of the event's format, for the server; 0 is the first one.
int VersionOf(std::string_view eventName);
}

// Builds the record that is sent to the server: the blocks of the containers, then the event.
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
// The ids of all records in an array, each followed by a line break. Throws if the text is not an array.
std::string GetEventIdFromEventsArray(const std::string& jsonArray);
}
