#pragma once

#include "base/objects/Object.h"
#include "game/analytics/providers/IAnalyticsProvider.h"

class BiAnalyticsProvider final : public Object, public SilentAnalyticsProvider
{
public:
    TypeId Class() const override { return TypeIdOf<BiAnalyticsProvider>(); }
    void SetAppMetricaDeviceID(const std::string&) {}
};
