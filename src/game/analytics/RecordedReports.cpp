#include "game/analytics/RecordedReports.h"

#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/AppAnalytics.h"

namespace
{
constexpr size_t MaxRecordedEvents = 1000;
constexpr size_t MaxRecordedEventsOfName = 200;
}

RecordedReports::RecordedReports(AppAnalytics& analytics)
{
    analytics.OnReport.Add(this, &RecordedReports::OnReport);
}

int RecordedReports::Count(const std::string& name) const
{
    const auto found = _byName.find(name);
    return found == _byName.end() ? 0 : found->second.Count;
}

std::vector<AnalyticsEvent> RecordedReports::Events(const std::string& name) const
{
    const auto found = _byName.find(name);
    if (found == _byName.end())
        return {};
    return {found->second.Newest.begin(), found->second.Newest.end()};
}

const AnalyticsEvent* RecordedReports::FindEvent(const std::string& name) const
{
    const auto found = _byName.find(name);
    return found == _byName.end() ? nullptr : &found->second.Newest.back();
}

void RecordedReports::OnReport(const AnalyticsCall& call)
{
    using Kind = AnalyticsCall::Operation;
    const Json* known = _properties.Find(call.Name);
    switch (call.Kind)
    {
    case Kind::Event:
        return AddEvent(call.Name, Json::Object());
    case Kind::EventWithParameter:
    case Kind::ValueEvent:
        return AddEvent(call.Name, AnalyticsMap{{call.Key, call.Value}}.ToJson());
    case Kind::Property:
        return _properties.Set(call.Name, call.Value.ToJson());
    case Kind::PropertyCounter:
    case Kind::DefaultPropertyCounter:
        return _properties.Set(call.Name, (known ? known->AsInt() : 0) + *call.Value.Find<int>());
    case Kind::DefaultProperty:
        if (!known)
            _properties.Set(call.Name, call.Value.ToJson());
        return;
    case Kind::ProfileId:
        return;
    default:
        return AddEvent(call.Name, call.Value.ToJson());
    }
}

void RecordedReports::AddEvent(const std::string& name, Json parameters)
{
    _events.push_back({name, std::move(parameters)});
    if (_events.size() > MaxRecordedEvents)
        _events.pop_front();
    Named& named = _byName[name];
    ++named.Count;
    named.Newest.push_back(_events.back());
    if (named.Newest.size() > MaxRecordedEventsOfName)
        named.Newest.pop_front();
}
