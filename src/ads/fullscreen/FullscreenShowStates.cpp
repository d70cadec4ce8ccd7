#include "ads/fullscreen/FullscreenShowStates.h"

#include "ads/events/AdEventReporter.h"
#include "ads/fullscreen/FullscreenLoadStates.h"
#include "ads/fullscreen/PlaceholderService.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowDataServiceInternal.h"
#include "ads/providers/ShowStateContext.h"

ShowFullscreenState::ShowFullscreenState(
    std::unique_ptr<IShowCommand> showCommand, HandlerPtr<AdShowResult> showHandler,
    HandlerPtr<AdResult> revenueHandler, HandlerPtr<AdResult> clickHandler, PlaceholderService& placeholderService,
    ShowDataServiceInternal& showData, std::optional<PlaceholderConfiguration> placeholderConfiguration,
    AdEventReporter& eventReporter)
    : _showStartCommand(std::move(showCommand)),
      _showFinishHandler(std::move(showHandler)),
      _revenueHandler(std::move(revenueHandler)),
      _clickHandler(std::move(clickHandler)),
      _placeholderService(placeholderService),
      _showDataService(showData),
      _placeholderConfiguration(placeholderConfiguration),
      _eventReporter(eventReporter)
{
}

Task<TypeId> ShowFullscreenState::Process()
{
    const auto contexts = Machine().Contexts();
    const auto show = contexts->Get<ShowStateContext>();
    const auto ad = contexts->Get<AdStateContext>();

    // All waits start before the show is requested, so that no callback is missed.
    if (_revenueHandler)
        AwaitRevenue(contexts);
    if (_clickHandler)
        AwaitClick(contexts);
    AsyncTaskWhenAnyAwaiter<AdShowResult> race(
        CancelSource(CancellationToken()),
        {[&](CancelToken token) { return _showFinishHandler->AwaitResult(token); },
         [&](CancelToken token) { return _placeholderService.ShowPlaceholder(_placeholderConfiguration, token); }});

    show->MarkShowStarted();
    _showDataService.Apply(ad->Format, ShowDataServiceInternal::TrackingIdKey, ad->TrackingId);
    const ShowPayload payload{show->Placement, _showDataService.Get(ad->Format)};
    co_await _showStartCommand->Execute(payload, {});
    _eventReporter.ReportStarted(*contexts);

    const AdShowResult result = co_await race.WhenAny();
    show->ShowResult = result;
    show->IsRewardReceived = result.IsRewardReceived;
    if (result.End == AdShowEnd::Failure)
    {
        show->DisplayErrorInfo = result.ErrorInfo;
        _eventReporter.ReportDisplayFailed(*contexts);
    }
    co_return TypeIdOf<ShowFinishFullscreenState>();
}

Task<> ShowFullscreenState::AwaitRevenue(std::shared_ptr<ContextContainer> contexts)
{
    const AdResult paid = co_await _revenueHandler->AwaitResult(CancellationToken());
    if (paid.AdInfo)
        contexts->Get<AdStateContext>()->adInfoDto = paid.AdInfo;
    _eventReporter.ReportRevenue(*contexts);
}

Task<> ShowFullscreenState::AwaitClick(std::shared_ptr<ContextContainer> contexts)
{
    co_await _clickHandler->AwaitResult(CancellationToken());
    contexts->Get<ShowStateContext>()->IsClicked = true;
}

Task<> ShowFullscreenState::Exit()
{
    const auto show = Machine().GetContext<ShowStateContext>();
    _showDataService.Remove(show->Format, ShowDataServiceInternal::TrackingIdKey);
    Machine().GetContext<LoadStateContext>()->StopCreativeIdAwait();
    _showFinishHandler->Dispose();
    if (_revenueHandler)
        _revenueHandler->Dispose();
    if (_clickHandler)
        _clickHandler->Dispose();
    if (!show->ShowResult)
        show->EnsureResult();
    co_return;
}

Task<> ShowFinishFullscreenState::Enter()
{
    const auto contexts = Machine().Contexts();
    contexts->Get<ShowStateContext>()->EnsureResult();
    _eventReporter.ReportFinished(*contexts);
    co_return;
}

Task<TypeId> ShowFinishFullscreenState::Process()
{
    const bool isPaused = Machine().GetContext<LoadStateContext>()->AutoCacheDisabled;
    co_return isPaused ? TypeIdOf<PauseFullscreenState>() : TypeIdOf<EntryFullscreenState>();
}
