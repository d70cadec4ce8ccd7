#pragma once

#include "base/collections/OrderedMap.h"
#include "base/events/Callback.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/attribution/IConversionDataProvider.h"

// Parts of a referrer, and the source that each stands for.
using TargetMediaSources = OrderedMap<std::string, std::string>;

// Everything that the conversion data needs from the game. Only the loggers and AnalyticsEventFunc may be empty.
struct ConversionDataProviderParams
{
    IConversionDataInfoStorageProvider& ConversionDataInfoStorage;
    std::string ValidOrganicNaming;
    std::function<TargetMediaSources()> TargetMediaSourcesGetter;
    Callback<std::string> LoggerFunc;
    std::function<void(const std::string&, const std::exception&)> ExceptionFunc;
    Callback<std::string, AnalyticsMap> AnalyticsEventFunc;
    // Receives the new value and the one applied before, and must store the new one as applied.
    Callback<ConversionPropertySetParameters, std::string> SaveAndSendToAnalyticsFunc;
};
