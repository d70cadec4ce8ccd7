#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <deque>
#include <map>

class AppAnalytics;
struct AnalyticsCall;

struct AnalyticsEvent
{
    std::string Name;
    // Always an object, which is empty for an event without parameters.
    Json Parameters;
};

// Listens to the reports and remembers them, for journeys and tests. The real game has none.
class RecordedReports : public Object
{
public:
    explicit RecordedReports(AppAnalytics& analytics);

    int Count(const std::string& name) const;
    // The newest 1,000, oldest first.
    const std::deque<AnalyticsEvent>& Events() const { return _events; }
    // The newest 200 of that name, oldest first.
    std::vector<AnalyticsEvent> Events(const std::string& name) const;
    // The newest of that name, or null.
    const AnalyticsEvent* FindEvent(const std::string& name) const;

    // The last value of each property. For a counter it is the sum of all changes.
    const OrderedMap<std::string, Json>& Properties() const { return _properties; }

private:
    struct Named
    {
        int Count = 0;
        std::deque<AnalyticsEvent> Newest;
    };

    void OnReport(const AnalyticsCall& call);
    void AddEvent(const std::string& name, Json parameters);

    std::deque<AnalyticsEvent> _events;
    std::map<std::string, Named> _byName;
    OrderedMap<std::string, Json> _properties;
};
