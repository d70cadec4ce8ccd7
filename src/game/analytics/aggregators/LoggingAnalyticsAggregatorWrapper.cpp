#include "game/analytics/aggregators/LoggingAnalyticsAggregatorWrapper.h"

#include "base/log/Dbg.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

namespace
{
constexpr std::string_view DebugAnalyticsTag = "[DebugAnalytics]";
using Operation = AnalyticsCall::Operation;

std::string LoggedValue(const AnalyticsValue& value);

// Nothing is escaped: the line is for people.
std::string LoggedMember(const std::string& key, const AnalyticsValue& value)
{
    return "\"" + key + "\":" + LoggedValue(value);
}

std::string LoggedValue(const AnalyticsValue& value)
{
    std::vector<std::string> parts;
    if (const auto* map = value.Find<AnalyticsMap>())
    {
        for (const auto& [key, member] : *map)
            parts.push_back(LoggedMember(key, member));
        return "{" + Join(parts, ",") + "}";
    }
    if (const auto* list = value.Find<AnalyticsList>())
    {
        for (const AnalyticsValue& item : *list)
            parts.push_back(LoggedValue(item));
        return "[" + Join(parts, ",") + "]";
    }
    return "\"" + (value.IsNone() ? "null" : value.Text()) + "\"";
}

const char* LogTypeOf(Operation kind)
{
    switch (kind)
    {
    case Operation::Property:
        return "logProperty";
    case Operation::PropertyCounter:
        return "logPropertyCounter";
    case Operation::DefaultProperty:
        return "logPropertyDefaultType";
    case Operation::DefaultPropertyCounter:
        return "logPropertyCounterDefault";
    case Operation::ProgressionStart:
        return "logProgressionStart";
    case Operation::ProgressionComplete:
        return "logProgressionComplete";
    case Operation::ResourceSource:
        return "logResourceSource";
    case Operation::ResourceSink:
        return "logResourceSourceSink";
    default:
        return "logEvent";
    }
}

std::string CreateEventMessage(const AnalyticsCall& call)
{
    if (call.Value.Find<AnalyticsMap>())
        return LoggedMember("parameters", call.Value);
    const std::string key = call.Kind == Operation::EventWithParameter ? call.Key : "parameter";
    if (const auto* number = call.Value.Find<float>())
        return LoggedMember(key, FixedText(*number, 2));
    if (const auto* number = call.Value.Find<double>())
        return LoggedMember(key, FixedText(*number, 2));
    return LoggedMember(key, call.Value);
}

std::string CreateLogMessage(const AnalyticsCall& call)
{
    std::string line = "LogAppEvent({" + LoggedMember(LogTypeOf(call.Kind), call.Name);
    if (call.Kind != Operation::Event)
        line += "," + CreateEventMessage(call);
    line += "})";
    if (!call.Targets)
        return line;
    std::vector<std::string> names;
    for (const TypeId target : *call.Targets)
        names.emplace_back(target->Name);
    return line + ", Tragets: " + Join(names, ", ");
}
}

void LoggingAnalyticsAggregatorWrapper::Track(const AnalyticsCall& call)
{
    if (call.Kind == Operation::ProfileId)
        return Dbg::Log("Set user profile ID: " + call.Value.Text());
    _aggregator.Track(call);
    if (_isLogEvents && call.Kind != Operation::Purchase)
        Dbg::Log(DebugAnalyticsTag, CreateLogMessage(call));
}
