#pragma once

#include "ads/AdFormat.h"

#include <string>

// Notified when the mediation service rejects an ad unit.
class IAdUnitInvalidationHandler
{
public:
    virtual ~IAdUnitInvalidationHandler() = default;
    virtual void NotifyInvalidAdUnit(AdFormat format, const std::string& adUnit, int errorCode) = 0;
};
