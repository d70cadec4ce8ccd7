#pragma once

#include "game/analytics/aggregators/AnalyticsCall.h"

// Stands for a set of providers. It takes each of their operations as an AnalyticsCall, for all or for some of them.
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
