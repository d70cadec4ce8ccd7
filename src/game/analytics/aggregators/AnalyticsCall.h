#pragma once

#include "base/container/TypeId.h"
#include "game/analytics/AnalyticsValue.h"

#include <memory>
#include <optional>

class IAnalyticsProvider;
struct PurchaseReport;

// A call to a provider with copies of its arguments, so that it can be held, logged and made to several providers.
struct AnalyticsCall
{
    enum class Operation
    {
        Event,
        EventWithParameter,
        EventWithMap,
        ValueEvent,
        Property,
        PropertyCounter,
        DefaultProperty,
        DefaultPropertyCounter,
        ProgressionStart,
        ProgressionComplete,
        Purchase,
        ProfileId,
        ResourceSource,
        ResourceSink
    };

    static AnalyticsCall Event(std::string name);
    // The value is a text, a 32-bit number or a float.
    static AnalyticsCall Event(std::string name, std::string key, AnalyticsValue value);
    static AnalyticsCall Event(std::string name, AnalyticsMap parameters);
    static AnalyticsCall ValueEvent(std::string name, double value);
    // The value is a text, a 32-bit number or a flag.
    static AnalyticsCall Property(std::string name, AnalyticsValue value);
    static AnalyticsCall PropertyCounter(std::string name, int delta);
    static AnalyticsCall DefaultProperty(std::string name, std::string value);
    static AnalyticsCall DefaultPropertyCounter(std::string name, int value);
    static AnalyticsCall ProgressionStart(int packId, int levelId);
    static AnalyticsCall ProgressionComplete(int packId, int levelId);
    static AnalyticsCall Purchase(const PurchaseReport& purchase, std::string place);
    static AnalyticsCall ProfileId(std::string id);
    static AnalyticsCall ResourceSource(std::string resourceName, int amount, std::string itemType, std::string itemId);
    static AnalyticsCall ResourceSink(std::string resourceName, int amount, std::string itemType, std::string itemId);

    // The same call for the providers of these classes only.
    AnalyticsCall For(std::vector<TypeId> targets) &&;
    bool IsFor(const IAnalyticsProvider& provider) const;
    void DispatchTo(IAnalyticsProvider& provider) const;

    Operation Kind = Operation::Event;
    // The name of the event or property. Progressions, resources and purchases have a fixed name and keep their
    // arguments as a map in Value.
    std::string Name;
    // The name of the parameter, for events with a single one.
    std::string Key;
    AnalyticsValue Value;
    std::shared_ptr<const PurchaseReport> Bought;
    std::optional<std::vector<TypeId>> Targets;
};
