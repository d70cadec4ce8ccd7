#pragma once

#include "game/analytics/AnalyticsRecord.h"

// What the maker's own server is to know. So far it is only kept.
class BiAnalytics : public AnalyticsRecord
{
public:
    void SendEvent(std::string name, Json data) { AddEventWith(std::move(name), std::move(data)); }
};
