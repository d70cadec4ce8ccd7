#include "ads/fullscreen/PlaceholderService.h"

#include "ads/fullscreen/IPlaceholderView.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/kernel/Timeouts.h"
#include "engine/frame/Wait.h"

Task<AdShowResult> PlaceholderService::ShowPlaceholder(
    std::optional<PlaceholderConfiguration> configuration, CancelToken token)
{
    const Ref<IPlaceholderView> view = _serviceLocator.TryGet<IPlaceholderView>();
    if (!view || !configuration || !configuration->IsEnabled)
    {
        co_await Wait::Until([token] { return token.IsCancelled(); });
        co_return ShowPlaceholderResultCanceled();
    }

    CancelSource shown(token);
    co_await WasCancelled(view->Show(shown.Token()));
    const AdShowResult result = co_await AwaitEnd(view, *configuration, shown.Token());
    shown.Cancel();
    if (view)
        co_await view->Hide();
    co_return result;
}

Task<AdShowResult> PlaceholderService::AwaitEnd(
    Ref<IPlaceholderView> view, PlaceholderConfiguration configuration, CancelToken token)
{
    PlayTimeTimeoutCommandVoid ignoreTime(_world, configuration.IgnoreTime);
    if (co_await WasCancelled(ignoreTime.Execute(token)))
        co_return ShowPlaceholderResultCanceled();

    PlayTimeTimeoutCommandVoid waitTime(_world, configuration.WaitTime);
    const Task<> click = view ? view->AwaitClick(token) : Task<>();
    const Task<> timeout = waitTime.Execute(token);
    co_await WhenAny(click, timeout);
    if (click.Status() == TaskStatus::Done)
        co_return ShowPlaceholderResultClick(configuration.IsRewardGranted);
    if (timeout.Status() == TaskStatus::Done)
        co_return ShowPlaceholderResultTimeout(configuration.IsRewardGranted);
    co_return ShowPlaceholderResultCanceled();
}
