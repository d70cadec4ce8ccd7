#pragma once

#include "kit/config/documents/JsonConfig.h"

// Part of the document, but unused.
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

// The event to report when the ad revenue from a player exceeds this many dollars.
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
    // The attribution service only receives events named in the first list or starting with an entry of the second.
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
