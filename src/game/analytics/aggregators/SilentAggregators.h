#pragma once

#include "base/log/Dbg.h"
#include "game/analytics/aggregators/IAnalyticsAggregator.h"

// For tools that run parts of the game and must not report anything.
class EditorAnalyticsAggregator : public IAnalyticsAggregator
{
public:
    void Initialize() override {}
    void Track(const AnalyticsCall&) override {}
    IAnalyticsProvider* FindProvider(TypeId) const override { return nullptr; }
};

// For players about whom no data may be collected.
class AnonimousAnaliticsAggregator : public EditorAnalyticsAggregator
{
public:
    void Initialize() override { Dbg::Log("AnonimousAnaliticsAggregator: Initialize"); }
};
