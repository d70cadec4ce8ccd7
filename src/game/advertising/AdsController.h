#pragma once

#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"

// The banner at the lower edge. There is none yet.
class AdBannerController : public Object
{
public:
    Task<> ShowAsync(BannerPlacements, bool /*isIgnoreDialogs*/) { return Task<>::From(); }
    void Show() {}
    void Show(BannerPlacements, bool /*isIgnoreDialogs*/) {}
    void Hide() {}
};

// The game's way to advertisements.
class AdsController : public Object
{
public:
    AdBannerController& Banner() { return _banner; }
    bool CanShow(RewardedPlacements) const { return false; }

private:
    AdBannerController _banner;
};
