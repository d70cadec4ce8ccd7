#include "ads/fullscreen/ShowHandlers.h"

#include "ads/kernel/Timeouts.h"
#include "engine/frame/Wait.h"

namespace
{
HandlerPtr<AdShowResult> ShowTimeoutHandler(AdWorld& world, const ShowConfiguration& configuration)
{
    return std::make_unique<NoResultTimeoutHandler<AdShowResult>>(
        world, configuration.NoResultTimeout, ShowTimeoutResult(false));
}

HandlerPtr<AdShowResult> ShowFailedHandler(HandlerPtr<AdDisplayFailedResult> displayFailed)
{
    return std::make_unique<ConvertingHandler<AdDisplayFailedResult, AdShowResult>>(
        std::move(displayFailed),
        [](const AdDisplayFailedResult& failed) { return ShowFailureResult(failed.ErrorInfo); });
}

HandlerPtr<AdShowResult> InterShowSuccessHandler(HandlerPtr<AdResult> hidden)
{
    return std::make_unique<ConvertingHandler<AdResult, AdShowResult>>(
        std::move(hidden), [](const AdResult&) { return ShowSuccessResult(); });
}
}

InterShowHandler::InterShowHandler(
    AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdResult> hidden,
    HandlerPtr<AdDisplayFailedResult> displayFailed)
    : AnyTaskCompleteHandler(
          ShowTimeoutHandler(world, configuration), InterShowSuccessHandler(std::move(hidden)),
          ShowFailedHandler(std::move(displayFailed)))
{
}

RewardShowHandler::RewardShowHandler(
    AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdDisplayFailedResult> displayFailed,
    HandlerPtr<AdResult> hidden, HandlerPtr<AdRewardGrantedResult> reward)
    : AnyTaskCompleteHandler(
          ShowTimeoutHandler(world, configuration), ShowFailedHandler(std::move(displayFailed)),
          std::make_unique<RewardCompletionHandler>(world, configuration, std::move(hidden), std::move(reward)))
{
}

RewardCompletionHandler::RewardCompletionHandler(
    AdWorld& world, const ShowConfiguration& configuration, HandlerPtr<AdResult> hidden,
    HandlerPtr<AdRewardGrantedResult> reward)
    : _world(world),
      _rewardAfterHideTimeout(configuration.RewardAfterHideTimeout),
      _hidden(std::move(hidden)),
      _reward(std::move(reward))
{
}

// Both waits start immediately, so that neither event can be missed while the other one is handled.
Task<AdShowResult> RewardCompletionHandler::AwaitResult(CancelToken token)
{
    CancelSource waiting(token);
    const Task<AdRewardGrantedResult> reward = _reward->AwaitResult(waiting.Token());
    const Task<AdResult> hidden = _hidden->AwaitResult(waiting.Token());
    const bool isRewardFirst = co_await WhenAny(reward, hidden) == 0;

    PlayTimeTimeoutCommandVoid timeout(_world, _rewardAfterHideTimeout);
    // Without a limit, the second event still counts if it arrives before the next frame.
    const Task<> limit =
        _rewardAfterHideTimeout > 0 ? timeout.Execute(waiting.Token()) : Wait::NextFrame(waiting.Token());
    const Task<size_t> second = isRewardFirst ? WhenAny(hidden, limit) : WhenAny(reward, limit);
    co_await second;
    waiting.Cancel();
    token.ThrowIfCancelled();

    // WasCancelled throws if the wait has failed, so an error of either reaches the caller.
    co_await WasCancelled(hidden);
    if (!co_await WasCancelled(reward))
        co_return ShowSuccessResult();
    co_return hidden.Status() == TaskStatus::Done ? ShowSuccessNoRewardResult() : ShowCanceledResult();
}

void RewardCompletionHandler::Dispose()
{
    _hidden->Dispose();
    _reward->Dispose();
}
