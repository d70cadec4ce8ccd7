#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <deque>

struct AnalyticsEvent
{
    std::string Name;
    Json Parameters;
};

// Keeps what was reported in this run, for journeys and tests.
class AnalyticsRecord : public Object
{
public:
    // The latest ones, oldest first.
    const std::deque<AnalyticsEvent>& Events() const { return _events; }
    // The newest event of that name, or null.
    const AnalyticsEvent* FindEvent(std::string_view name) const;

    // What is known about the player.
    const OrderedMap<std::string, Json>& Properties() const { return _properties; }

protected:
    void AddEvent(std::string name, std::initializer_list<JsonMember> parameters = {});
    void AddEventWith(std::string name, Json parameters);
    void SetProperty(const std::string& name, Json value);

private:
    std::deque<AnalyticsEvent> _events;
    OrderedMap<std::string, Json> _properties;
};

// An object of named values: what events carry.
Json AnalyticsParameters(std::initializer_list<JsonMember> members);
