#pragma once

#include "ads/quality/AdFormatMapper.h"
#include "base/log/Logger.h"

// The loggers of the ad-quality service. No behaviour depends on them.
class AdQualityLog
{
public:
    explicit AdQualityLog(const Log& log) : Logger(log.Tag("AdQuality")), _log(log) {}

    const LoggerPtr Logger;

    LoggerPtr Create(std::string subtag) const { return _log.Subtag(std::move(subtag), Logger); }
    LoggerPtr Create(AdFormat format) const { return Create(AdFormatMapper::ToString(format)); }

private:
    const Log& _log;
};
