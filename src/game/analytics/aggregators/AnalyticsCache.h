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

    // Passes the held reports on, oldest first, including those that are made in the meantime.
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
