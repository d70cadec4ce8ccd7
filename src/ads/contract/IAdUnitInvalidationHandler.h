#pragma once

#include "ads/AdFormat.h"

#include <string>

// Hears of an ad unit that the mediation service has rejected.
class IAdUnitInvalidationHandler
{
public:
    virtual ~IAdUnitInvalidationHandler() = default;
    virtual void NotifyInvalidAdUnit(AdFormat format, const std::string& adUnit, int errorCode) = 0;
};
