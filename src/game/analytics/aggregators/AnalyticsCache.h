#pragma once

#include "game/analytics/aggregators/IAnalyticsAggregator.h"

#include <deque>

// Holds what is reported before the providers can be started.
class AnalyticsCache : public IAnalyticsAggregator
{
public:
    void Initialize() override {}
    void Track(const AnalyticsCall& call) override { _calls.push_back(call); }
    IAnalyticsProvider* FindProvider(TypeId) const override { return nullptr; }

    // Oldest first; also what is reported meanwhile.
    void Flush(IAnalyticsAggregator& target)
    {
        while (!_calls.empty())
        {
            const AnalyticsCall call = std::move(_calls.front());
            _calls.pop_front();
            target.Track(call);
        }
    }

private:
    std::deque<AnalyticsCall> _calls;
};
