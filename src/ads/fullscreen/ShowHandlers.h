#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/kernel/Handlers.h"
#include "ads/providers/AdShowResult.h"

class AdWorld;

// Turns the callbacks of one show into its one result.
using IShowHandler = IHandler<AdShowResult>;

// An interstitial: the first of the limit, "hidden" and "display failed".
class InterShowHandler : public AnyTaskCompleteHandler<AdShowResult>
{
public:
    InterShowHandler(
        AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdResult> hidden,
        HandlerPtr<AdDisplayFailedResult> displayFailed);
};

// A video: the first of the limit, "display failed" and the completion below. So even a granted reward is lost to the
// first two.
class RewardShowHandler : public AnyTaskCompleteHandler<AdShowResult>
{
public:
    RewardShowHandler(
        AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdDisplayFailedResult> displayFailed,
        HandlerPtr<AdResult> hidden, HandlerPtr<AdRewardGrantedResult> reward);
};

// Waits for "reward" and "hidden", which come in any order, but only a short while for the second of them.
class RewardCompletionHandler : public IShowHandler
{
public:
    RewardCompletionHandler(
        AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdResult> hidden,
        HandlerPtr<AdRewardGrantedResult> reward);
    ~RewardCompletionHandler() override { Retire(); }

    Task<AdShowResult> AwaitResult(CancelToken token) override;
    void Dispose() override;

private:
    AdWorld& _world;
    double _rewardAfterHideTimeout;
    HandlerPtr<AdResult> _hidden;
    HandlerPtr<AdRewardGrantedResult> _reward;
};
