#include "game/analytics/aggregators/AnalyticsCall.h"

#include "game/analytics/providers/IAnalyticsProvider.h"
#include "game/analytics/PurchaseReport.h"

#include <algorithm>

namespace
{
template <class T>
const T& ValueAs(const AnalyticsValue& value)
{
    if (const T* found = value.Find<T>())
        return *found;
    throw ArgumentError("a report has a value of the wrong kind");
}

template <class T>
const T& ArgumentAs(const AnalyticsValue& arguments, std::string_view name)
{
    return ValueAs<T>(*ValueAs<AnalyticsMap>(arguments).Find(name));
}

AnalyticsMap ResourceArguments(std::string resourceName, int amount, std::string itemType, std::string itemId)
{
    return {
        {"resourceName", std::move(resourceName)},
        {"amount", amount},
        {"itemType", std::move(itemType)},
        {"itemId", std::move(itemId)}};
}
}

AnalyticsCall AnalyticsCall::Event(std::string name)
{
    return {Operation::Event, std::move(name)};
}

AnalyticsCall AnalyticsCall::Event(std::string name, std::string key, AnalyticsValue value)
{
    return {Operation::EventWithParameter, std::move(name), std::move(key), std::move(value)};
}

AnalyticsCall AnalyticsCall::Event(std::string name, AnalyticsMap parameters)
{
    return {Operation::EventWithMap, std::move(name), {}, std::move(parameters)};
}

AnalyticsCall AnalyticsCall::ValueEvent(std::string name, double value)
{
    return {Operation::ValueEvent, std::move(name), "parameter", value};
}

AnalyticsCall AnalyticsCall::Property(std::string name, AnalyticsValue value)
{
    return {Operation::Property, std::move(name), {}, std::move(value)};
}

AnalyticsCall AnalyticsCall::PropertyCounter(std::string name, int delta)
{
    return {Operation::PropertyCounter, std::move(name), {}, delta};
}

AnalyticsCall AnalyticsCall::DefaultProperty(std::string name, std::string value)
{
    return {Operation::DefaultProperty, std::move(name), {}, std::move(value)};
}

AnalyticsCall AnalyticsCall::DefaultPropertyCounter(std::string name, int value)
{
    return {Operation::DefaultPropertyCounter, std::move(name), {}, value};
}

AnalyticsCall AnalyticsCall::ProgressionStart(int packId, int levelId)
{
    return {
        Operation::ProgressionStart, "progressionStart", {}, AnalyticsMap{{"packId", packId}, {"levelId", levelId}}};
}

AnalyticsCall AnalyticsCall::ProgressionComplete(int packId, int levelId)
{
    return {
        Operation::ProgressionComplete,
        "progressionComplete",
        {},
        AnalyticsMap{{"packId", packId}, {"levelId", levelId}}};
}

AnalyticsCall AnalyticsCall::Purchase(const PurchaseReport& purchase, std::string place)
{
    return {
        Operation::Purchase,
        "iap",
        {},
        AnalyticsMap{{"id", purchase.StoreId}, {"place", std::move(place)}},
        std::make_shared<PurchaseReport>(purchase)};
}

AnalyticsCall AnalyticsCall::ProfileId(std::string id)
{
    return {Operation::ProfileId, {}, {}, std::move(id)};
}

AnalyticsCall AnalyticsCall::ResourceSource(
    std::string resourceName, int amount, std::string itemType, std::string itemId)
{
    return {
        Operation::ResourceSource,
        "resourceSource",
        {},
        ResourceArguments(std::move(resourceName), amount, std::move(itemType), std::move(itemId))};
}

AnalyticsCall AnalyticsCall::ResourceSink(
    std::string resourceName, int amount, std::string itemType, std::string itemId)
{
    return {
        Operation::ResourceSink,
        "resourceSink",
        {},
        ResourceArguments(std::move(resourceName), amount, std::move(itemType), std::move(itemId))};
}

AnalyticsCall AnalyticsCall::For(std::vector<TypeId> targets) &&
{
    Targets = std::move(targets);
    return std::move(*this);
}

bool AnalyticsCall::IsFor(const IAnalyticsProvider& provider) const
{
    return !Targets || std::find(Targets->begin(), Targets->end(), provider.Class()) != Targets->end();
}

void AnalyticsCall::DispatchTo(IAnalyticsProvider& provider) const
{
    const auto number = [&](std::string_view name) { return ArgumentAs<int>(Value, name); };
    const auto text = [&](std::string_view name) { return ArgumentAs<std::string>(Value, name); };
    switch (Kind)
    {
    case Operation::Event:
        return provider.TrackEvent(Name);
    case Operation::EventWithParameter:
        if (const int* whole = Value.Find<int>())
            return provider.TrackEvent(Name, Key, *whole);
        if (const float* real = Value.Find<float>())
            return provider.TrackEvent(Name, Key, *real);
        return provider.TrackEvent(Name, Key, ValueAs<std::string>(Value));
    case Operation::EventWithMap:
        return provider.TrackEvent(Name, ValueAs<AnalyticsMap>(Value));
    case Operation::ValueEvent:
        return provider.TrackValueEvent(Name, ValueAs<double>(Value));
    case Operation::Property:
        if (const int* whole = Value.Find<int>())
            return provider.TrackProperty(Name, *whole);
        if (const bool* flag = Value.Find<bool>())
            return provider.TrackProperty(Name, *flag);
        return provider.TrackProperty(Name, ValueAs<std::string>(Value));
    case Operation::PropertyCounter:
        return provider.TrackPropertyCounter(Name, ValueAs<int>(Value));
    case Operation::DefaultProperty:
        return provider.TrackDefaultProperty(Name, ValueAs<std::string>(Value));
    case Operation::DefaultPropertyCounter:
        return provider.TrackDefaultPropertyCounter(Name, ValueAs<int>(Value));
    case Operation::ProgressionStart:
        return provider.TrackProgressionStart(number("packId"), number("levelId"));
    case Operation::ProgressionComplete:
        return provider.TrackProgressionComplete(number("packId"), number("levelId"));
    case Operation::Purchase:
        return provider.TrackIAP(*Bought, text("place"));
    case Operation::ProfileId:
        return provider.TrackProfileId(ValueAs<std::string>(Value));
    case Operation::ResourceSource:
        return provider.TrackResourceSource(text("resourceName"), number("amount"), text("itemType"), text("itemId"));
    case Operation::ResourceSink:
        return provider.TrackResourceSink(text("resourceName"), number("amount"), text("itemType"), text("itemId"));
    }
}
