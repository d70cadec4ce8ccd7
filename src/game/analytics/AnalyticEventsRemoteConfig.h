#pragma once

#include "kit/config/documents/JsonConfig.h"

// Carried by the document; nobody reads it.
struct BIEventsConfig
{
    std::string PostRequestUrl;
    std::vector<std::string> Events;

    void Fields(Archive& a)
    {
        a("PostRequestUrl", PostRequestUrl);
        a("Events", Events);
    }
};

// An event for the moment when advertisements have earned more than so many dollars with a player.
struct RevenueEventsConfig
{
    double Revenue = 0;
    std::string Event;

    void Fields(Archive& a)
    {
        a("Revenue", Revenue);
        a("Event", Event);
    }
};

struct AnalitycEventsConfig
{
    // The attribution service gets the events of these names, and those whose names begin like these.
    std::vector<std::string> AppsFlyerPermittedEventsList;
    std::vector<std::string> AppsFlyerMultiEventsList;
    BIEventsConfig BiEventsConfig;
    std::vector<RevenueEventsConfig> RevenueEvents;

    void Fields(Archive& a)
    {
        a("AppsFlyerPermittedEventsList", AppsFlyerPermittedEventsList);
        a("AppsFlyerMultiEventsList", AppsFlyerMultiEventsList);
        a("BiEventsConfig", BiEventsConfig);
        a("RevenueEvents", RevenueEvents);
    }
};

class AnalyticEventsRemoteConfig : public JsonConfig<AnalitycEventsConfig>
{
public:
    AnalyticEventsRemoteConfig() : JsonConfig("analytic_events_config") {}
};
