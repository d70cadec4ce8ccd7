#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/kernel/Handlers.h"
#include "ads/providers/AdShowResult.h"

class AdWorld;

// Turns the callbacks of one show into its one result.
using IShowHandler = IHandler<AdShowResult>;

// For interstitials. The first of these decides the result: the time limit, "hidden" and "display failed".
class InterShowHandler : public AnyTaskCompleteHandler<AdShowResult>
{
public:
    InterShowHandler(
        AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdResult> hidden,
        HandlerPtr<AdDisplayFailedResult> displayFailed);
};

// For videos. The first of these decides the result: the time limit, "display failed" and RewardCompletionHandler. If
// it is one of the first two, even a reward already granted is lost.
class RewardShowHandler : public AnyTaskCompleteHandler<AdShowResult>
{
public:
    RewardShowHandler(
        AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdDisplayFailedResult> displayFailed,
        HandlerPtr<AdResult> hidden, HandlerPtr<AdRewardGrantedResult> reward);
};

// Waits for "reward" and "hidden", which come in any order, but waits only briefly for the second of them.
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
