#pragma once

#include "ads/banner/BannerAutoRefreshGuard.h"
#include "ads/banner/BannerRefreshLoop.h"

// Keeps one provider's banner fresh. All its states share these two, even when the banner is created again.
struct BannerRefreshers
{
    // Null before the first banner.
    std::unique_ptr<BannerRefreshLoop> Loop;
    // Null unless the mediation service refreshes the banner.
    std::unique_ptr<BannerAutoRefreshGuard> Guard;
};
