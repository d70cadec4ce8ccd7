#pragma once

#include "game/analytics/aggregators/IAnalyticsAggregator.h"

// Passes calls on and writes a line for each into the log; purchases get none.
class LoggingAnalyticsAggregatorWrapper : public IAnalyticsAggregator
{
public:
    LoggingAnalyticsAggregatorWrapper(IAnalyticsAggregator& aggregator, bool isLogEvents)
        : _aggregator(aggregator),
          _isLogEvents(isLogEvents)
    {
    }

    void Initialize() override { _aggregator.Initialize(); }
    // A profile id is only logged, because the aggregator passes it to the providers itself.
    void Track(const AnalyticsCall& call) override;
    IAnalyticsProvider* FindProvider(TypeId type) const override { return _aggregator.FindProvider(type); }

private:
    IAnalyticsAggregator& _aggregator;
    const bool _isLogEvents;
};
