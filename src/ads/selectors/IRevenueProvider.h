#pragma once

#include "ads/configuration/SelectorConfigurations.h"

// Calculates the price floor of the next request from a known price and the requests that have failed since.
class IRevenueProvider
{
public:
    virtual ~IRevenueProvider() = default;

    virtual int Attempt() const = 0;
    virtual Decimal GetTargetRevenue() const = 0;

    virtual void SetBaseRevenue(Decimal revenue) = 0;
    // Call this after a request without an ad.
    virtual void IncrementAttempt() = 0;
    virtual void ResetAttempt() = 0;
    virtual void Reset() = 0;
};
