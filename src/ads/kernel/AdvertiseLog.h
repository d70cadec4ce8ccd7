#pragma once

#include "base/log/Logger.h"

#include <map>
#include <string>

// The loggers of the ad library: one root, and one child for each subtag. No behaviour depends on them.
class AdvertiseLog : public Object
{
public:
    explicit AdvertiseLog(Log& log) : _log(log) {}

    LoggerPtr LoggerAds();
    LoggerPtr Create(const std::string& subtag);
    LoggerPtr LoggerBanner() { return Create("Banner"); }

private:
    Log& _log;
    LoggerPtr _logger;
    std::map<std::string, LoggerPtr> _cache;
};
