#include "ads/kernel/AdvertiseLog.h"

LoggerPtr AdvertiseLog::LoggerAds()
{
    if (!_logger)
        _logger = _log.Tag("VOr2");
    return _logger;
}

LoggerPtr AdvertiseLog::Create(const std::string& subtag)
{
    LoggerPtr& logger = _cache[subtag];
    if (!logger)
        logger = _log.Subtag(subtag, LoggerAds());
    return logger;
}
