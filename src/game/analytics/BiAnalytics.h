#pragma once

#include "game/analytics/AnalyticsRecord.h"

// Sends events to the maker's own server.
class BiAnalytics : public AnalyticsRecord
{
public:
    void SendEvent(std::string name, Json data) { AddEventWith(std::move(name), std::move(data)); }
};
