#pragma once

#include "ads/banner/BannerAutoRefreshGuard.h"
#include "ads/banner/BannerRefreshLoop.h"

// What keeps one provider's banner fresh, over all its states and also when it is created anew.
struct BannerRefreshers
{
    // Null before the first banner.
    std::unique_ptr<BannerRefreshLoop> Loop;
    // Only where the service refreshes.
    std::unique_ptr<BannerAutoRefreshGuard> Guard;
};
