#include "ads/banner/ShowBannerState.h"

#include "ads/banner/BannerContexts.h"
#include "ads/banner/BannerRefreshers.h"
#include "ads/events/AdEventReporter.h"
#include "ads/events/AdPayloadBuilders.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/BidfloorContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowDataServiceInternal.h"
#include "ads/providers/ShowStateContext.h"

ShowBannerState::ShowBannerState(
    Commands commands, BannerRefreshers& refreshers, ShowDataServiceInternal& showData, AdEventReporter& eventReporter)
    : _commands(std::move(commands)),
      _refreshers(refreshers),
      _showDataService(showData),
      _eventReporter(eventReporter)
{
}

Task<TypeId> ShowBannerState::Process()
{
    _contexts = Machine().Contexts();
    const auto create = _contexts->Get<BannerCreateContext>();
    const auto show = _contexts->Get<ShowStateContext>();
    show->Placement = create->Placement;
    show->MarkShowStarted();
    ApplyTrackingId();

    if (_commands.ClickHandler)
        IgnoreErrors(AwaitClicks());
    _analyticsTask = IgnoreErrors(RunBannerAnalytics());
    co_await Show(create->Placement, create->Configuration.value_or(BannerShowParams()).extraShowParams);
    co_return nullptr;
}

Task<> ShowBannerState::Show(std::string placement, std::optional<BannerExtraShowParams> extraShowParams)
{
    BannerRefreshLoop& loop = *_refreshers.Loop;
    BannerAutoRefreshGuard* guard = _refreshers.Guard.get();
    const bool isRevived = guard && guard->IsReviveRequested();
    if (isRevived)
    {
        co_await guard->Revive([&]
                               { return _commands.Show->Execute(CreateShowPayload(placement, extraShowParams), {}); });
    }
    else
    {
        co_await loop.SwitchSdkAutoRefresh(!loop.IsManual());
        co_await _commands.Show->Execute(CreateShowPayload(placement, extraShowParams), {});
    }
    // If the banner was hidden in the meantime, it must not start to refresh.
    CancellationToken().ThrowIfCancelled();
    if (guard)
        guard->OnShown(isRevived);
    loop.Start();
}

Task<> ShowBannerState::UpdateShowParams(std::string placement, std::optional<BannerExtraShowParams> extraShowParams)
{
    _contexts->Get<ShowStateContext>()->Placement = placement;
    return _commands.Show->Execute(CreateShowPayload(placement, extraShowParams), {});
}

BannerShowPayload ShowBannerState::CreateShowPayload(
    std::string placement, std::optional<BannerExtraShowParams> extraShowParams)
{
    const BannerExtraShowParams extra = extraShowParams.value_or(BannerExtraShowParams());
    return {placement, extra.Color, extra.Width, _showDataService.Get(AdFormat::Banner)};
}

Task<> ShowBannerState::RunBannerAnalytics()
{
    const CancelToken token = _hideRequested.Token();
    while (true)
    {
        const Task<AdResult> revenue =
            _commands.RevenueHandler ? _commands.RevenueHandler->AwaitResult(token) : Task<AdResult>().With(token);
        const bool isHidden = co_await WasCancelled(revenue);
        FinishCreative();
        if (isHidden)
            co_return;
        BeginCreative(revenue.Result().AdInfo);
        _eventReporter.ReportRevenue(*_contexts);
        co_await RotateTrackingId();
    }
}

Task<> ShowBannerState::AwaitClicks()
{
    const auto show = _contexts->Get<ShowStateContext>();
    while (true)
    {
        co_await _commands.ClickHandler->AwaitResult(_hideRequested.Token());
        show->IsClicked = true;
    }
}

void ShowBannerState::BeginCreative(const std::optional<AdInfoDTO>& adInfo)
{
    const auto ad = _contexts->Get<AdStateContext>();
    if (adInfo)
        ad->adInfoDto = adInfo;
    _contexts->Get<BannerCreativeContext>()->Begin(
        ad->TrackingId, adInfo, AdEventContextReader::Placement(*_contexts),
        _contexts->Get<BidfloorContext>()->BuildInfo(adInfo ? adInfo->Revenue : Decimal()),
        *_contexts->Get<LoadStateContext>());
    _contexts->Get<ShowStateContext>()->MarkShowStarted();
    _eventReporter.ReportStarted(*_contexts);
}

void ShowBannerState::FinishCreative()
{
    const auto creative = _contexts->Get<BannerCreativeContext>();
    const bool hadAd = creative->AdInfo || _contexts->Get<AdStateContext>()->adInfoDto;
    _contexts->Get<ShowStateContext>()->ShowResult = hadAd ? ShowSuccessResult() : ShowFailureResult();
    if (!creative->HasUnreported())
        return;
    creative->CaptureAdReviewCreativeId(*_contexts->Get<LoadStateContext>());
    creative->MarkReported();
    _eventReporter.ReportFinished(*_contexts);
}

// The creative on the screen keeps its tracking id; the service already gets the id for the next one.
Task<> ShowBannerState::RotateTrackingId()
{
    _contexts->Get<AdStateContext>()->RenewTrackingId();
    ApplyTrackingId();
    if (_commands.SetCustomData)
        co_await _commands.SetCustomData->Execute({_showDataService.Get(AdFormat::Banner)}, {});
}

void ShowBannerState::ApplyTrackingId()
{
    _showDataService.Apply(
        AdFormat::Banner, ShowDataServiceInternal::TrackingIdKey, _contexts->Get<AdStateContext>()->TrackingId);
}

Task<> ShowBannerState::Exit()
{
    if (_refreshers.Guard)
        _refreshers.Guard->OnHidden();
    _refreshers.Loop->Stop();
    co_await _refreshers.Loop->AwaitFinishing();
    _hideRequested.Cancel();
    co_await _analyticsTask;

    _showDataService.Remove(AdFormat::Banner, ShowDataServiceInternal::TrackingIdKey);
    if (const auto load = Machine().GetContext<LoadStateContext>(); load && !load->HasPendingRequest())
        load->StopCreativeIdAwait();
    if (_commands.RevenueHandler)
        _commands.RevenueHandler->Dispose();
    if (_commands.ClickHandler)
        _commands.ClickHandler->Dispose();
}
