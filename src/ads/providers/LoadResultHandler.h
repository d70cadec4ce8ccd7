#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/kernel/Handlers.h"
#include "ads/providers/AdLoadResult.h"

class AdWorld;

using ILoadHandler = IHandler<AdLoadResult>;

// The result of a load: the first of "loaded", "failed" and the time limit, which counts play time. 0 means no limit.
class BannerLoadResultHandler : public AnyTaskCompleteHandler<AdLoadResult>
{
public:
    BannerLoadResultHandler(
        AdWorld& world, HandlerPtr<AdResult> loadSuccess, HandlerPtr<AdErrorResult> loadFailure,
        double noResultTimeout);
};

// The same for an interstitial or a video, with the limit of its configuration.
class LoadResultHandler : public BannerLoadResultHandler
{
public:
    LoadResultHandler(
        AdWorld& world, const std::optional<LoadConfiguration>& configuration, HandlerPtr<AdResult> loadSuccess,
        HandlerPtr<AdErrorResult> loadFailure);
};
