#include "ads/banner/BannerRefreshPolicy.h"

#include <algorithm>

double BannerRefreshDelays::Resolve(const BannerLoadConfiguration& loadConfig, int attempt)
{
    if (attempt > 0 && loadConfig.RetryIntervals && !loadConfig.RetryIntervals->empty())
        return EntryForAttempt(*loadConfig.RetryIntervals, attempt - 1);
    return loadConfig.LoadInterval;
}

double BannerRefreshDelays::ResolveAfterFailure(
    const BannerLoadConfiguration& loadConfig, int failures, double minDelay)
{
    return std::max(Resolve(loadConfig, failures), minDelay);
}
