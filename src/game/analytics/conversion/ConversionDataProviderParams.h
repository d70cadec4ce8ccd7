#pragma once

#include "base/collections/OrderedMap.h"
#include "base/events/Callback.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/attribution/IConversionDataProvider.h"

// Parts of a referrer, and the source that each stands for.
using TargetMediaSources = OrderedMap<std::string, std::string>;

// All that the conversion data need of the game. A callback that is not given is skipped.
struct ConversionDataProviderParams
{
    IConversionDataInfoStorageProvider& ConversionDataInfoStorage;
    std::string ValidOrganicNaming;
    std::function<TargetMediaSources()> TargetMediaSourcesGetter;
    Callback<std::string> LoggerFunc;
    std::function<void(const std::string&, const std::exception&)> ExceptionFunc;
    Callback<std::string, AnalyticsMap> AnalyticsEventFunc;
    // Gets a value with the one that counted before, and must store it as the applied one.
    Callback<ConversionPropertySetParameters, std::string> SaveAndSendToAnalyticsFunc;
};
