#pragma once

#include "ads/AdController.h"

// These supply the builders of the ad library with the commands and handlers of the mediation service. They find the
// service and its callbacks in the locator, where MaxController registers them.

class MaxFullscreenCompositor : public ICompositor
{
public:
    explicit MaxFullscreenCompositor(bool hasReward) : _hasReward(hasReward) {}

    AdFormat Format() const { return _hasReward ? AdFormat::Reward : AdFormat::Inter; }
    std::unique_ptr<IAdProvider> Build(ServiceLocator& locator) override;

private:
    bool _hasReward;
};

class MaxInterstitialCompositor : public MaxFullscreenCompositor
{
public:
    MaxInterstitialCompositor() : MaxFullscreenCompositor(false) {}
};

class MaxRewardedCompositor : public MaxFullscreenCompositor
{
public:
    MaxRewardedCompositor() : MaxFullscreenCompositor(true) {}
};

class MaxBannerCompositor : public ICompositor
{
public:
    std::unique_ptr<IAdProvider> Build(ServiceLocator& locator) override;
};

// One for each of the three formats.
AdController::Compositors MakeMaxCompositors();
