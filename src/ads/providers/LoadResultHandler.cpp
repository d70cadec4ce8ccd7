#include "ads/providers/LoadResultHandler.h"

#include "ads/kernel/Timeouts.h"

namespace
{
using LoadSuccessHandler = ConvertingHandler<AdResult, AdLoadResult>;
using LoadFailureHandler = ConvertingHandler<AdErrorResult, AdLoadResult>;
using LoadTimeoutHandler = NoResultTimeoutHandler<AdLoadResult>;
}

BannerLoadResultHandler::BannerLoadResultHandler(
    AdWorld& world, HandlerPtr<AdResult> loadSuccess, HandlerPtr<AdErrorResult> loadFailure, double noResultTimeout)
    : AnyTaskCompleteHandler(
          std::make_unique<LoadSuccessHandler>(
              std::move(loadSuccess), [](const AdResult& loaded) { return LoadSuccessResult(loaded.AdInfo); }),
          std::make_unique<LoadFailureHandler>(
              std::move(loadFailure), [](const AdErrorResult& failed) { return LoadFailureResult(failed.ErrorInfo); }),
          std::make_unique<LoadTimeoutHandler>(world, noResultTimeout, LoadTimeoutResult()))
{
}

LoadResultHandler::LoadResultHandler(
    AdWorld& world, const std::optional<LoadConfiguration>& configuration, HandlerPtr<AdResult> loadSuccess,
    HandlerPtr<AdErrorResult> loadFailure)
    : BannerLoadResultHandler(
          world, std::move(loadSuccess), std::move(loadFailure), configuration ? configuration->NoResultTimeout : 0)
{
}
