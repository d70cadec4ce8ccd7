#include "game/analytics/AnalyticsRecord.h"

#include <algorithm>

namespace
{
constexpr size_t MaxEvents = 1000;
}

const AnalyticsEvent* AnalyticsRecord::FindEvent(std::string_view name) const
{
    const auto found =
        std::find_if(_events.rbegin(), _events.rend(), [&](const AnalyticsEvent& event) { return event.Name == name; });
    return found == _events.rend() ? nullptr : &*found;
}

void AnalyticsRecord::AddEvent(std::string name, std::initializer_list<JsonMember> parameters)
{
    AddEventWith(std::move(name), AnalyticsParameters(parameters));
}

void AnalyticsRecord::AddEventWith(std::string name, Json parameters)
{
    _events.push_back({std::move(name), std::move(parameters)});
    if (_events.size() > MaxEvents)
        _events.pop_front();
}

void AnalyticsRecord::SetProperty(const std::string& name, Json value)
{
    _properties.Set(name, std::move(value));
}

Json AnalyticsParameters(std::initializer_list<JsonMember> members)
{
    Json parameters = Json::Object();
    for (const JsonMember& member : members)
        parameters.Set(member.Name, member.Value);
    return parameters;
}
