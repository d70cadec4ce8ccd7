#pragma once

#include "ads/contract/BannerShowParams.h"
#include "ads/providers/AdShowResult.h"
#include "base/tasks/Task.h"

class BidfloorContextFiller;
class ILoadService;

// Whatever serves one format: the provider of one ad unit, a selector over several, or the container around either.
class IAdProvider
{
public:
    virtual ~IAdProvider() = default;

    // Both may return null.
    virtual ILoadService* LoadService() = 0;
    virtual BidfloorContextFiller* Bidfloor() = 0;
    // Ends all work; whoever awaits a running show still gets a result. The destructor only frees memory.
    virtual Task<> Dispose() = 0;
};

ENUM(FullscreenStates, NotInitialized = 0, Initialized = 1, Loading = 2, Ready = 3, Showing = 4, Paused = 5)

// Serves interstitials or videos, which it loads by itself.
class IFullscreenAdProvider : public virtual IAdProvider
{
public:
    virtual FullscreenStates State() = 0;
    // Returns exactly one result: immediately if no ad is ready, otherwise in an update after the ad has ended.
    virtual Task<AdShowResult> Show(std::string placement) = 0;
    virtual bool IsReady() = 0;
};

ENUM(BannerStates, NotInitialized = 0, Initialized = 1, Showing = 2, Hided = 3)

class IBannerAdProvider : public virtual IAdProvider
{
public:
    virtual BannerStates State() = 0;
    // Creates the banner where needed, and keeps it fresh until it is hidden.
    virtual Task<> Show(std::string placement, BannerShowParams showParams = {}) = 0;
    virtual Task<> Hide() = 0;
};
