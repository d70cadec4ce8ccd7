#pragma once

#include "game/analytics/aggregators/AnalyticsCall.h"

// Represents a set of providers. An AnalyticsCall is made to all of them or only to its targets.
class IAnalyticsAggregator
{
public:
    virtual ~IAnalyticsAggregator() = default;

    virtual void Initialize() = 0;
    virtual void Track(const AnalyticsCall& call) = 0;
    // The first of that class, or null.
    virtual IAnalyticsProvider* FindProvider(TypeId type) const = 0;

    template <class T>
    T* GetAnalyticsProvider() const
    {
        return static_cast<T*>(FindProvider(TypeIdOf<T>()));
    }
};
