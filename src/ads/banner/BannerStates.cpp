#include "ads/banner/BannerStates.h"

#include "ads/banner/BannerContexts.h"
#include "ads/banner/BannerRefreshers.h"
#include "ads/events/AdEventReporter.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowDataServiceInternal.h"

Task<> EntryBannerState::Enter()
{
    Machine().CreateContext();
    co_return;
}

CreateBannerState::CreateBannerState(
    Commands commands, std::optional<ExtraParamsConfiguration> extraParams, BannerRefreshers& refreshers,
    ShowDataServiceInternal* showData)
    : _commands(std::move(commands)),
      _extraParams(extraParams.value_or(ExtraParamsConfiguration())),
      _refreshers(refreshers),
      _showDataService(showData)
{
}

Task<TypeId> CreateBannerState::Process()
{
    const auto create = Machine().GetContext<BannerCreateContext>();
    const auto load = Machine().GetContext<LoadStateContext>();
    BannerRefreshLoop& loop = *_refreshers.Loop;

    co_await ApplyExtraParams(_extraParams.ExtraParams, _commands.SetExtraData.get());
    co_await ApplyExtraParams(_extraParams.LocalExtraParams, _commands.SetLocalExtraData.get());
    if (loop.IsManual())
        co_await loop.SwitchSdkAutoRefresh(false);
    co_await ApplyTrackingId();
    if (loop.IsManual())
    {
        co_await loop.PrepareCreationRequest(CancellationToken());
        // The request must be open before the banner is created, or the answer to the first load could be missed.
        load->BeginPendingRequest(_commands.LoadResultHandlerFactory ? _commands.LoadResultHandlerFactory() : nullptr);
    }
    if (_refreshers.Guard)
        _refreshers.Guard->OnCreated();

    try
    {
        const BannerCreatePayload payload{create->Configuration.value(), create->Placement};
        co_await _commands.Create->Execute(payload, {});
    }
    catch (...)
    {
        load->DropPendingRequest();
        throw;
    }
    co_return nullptr;
}

Task<> CreateBannerState::ApplyExtraParams(ExtraParamsMap params, ISetExtraDataCommand* command)
{
    if (!params || !command)
        co_return;
    for (const auto& [key, value] : *params)
        co_await command->Execute({key, value}, {});
}

Task<> CreateBannerState::ApplyTrackingId()
{
    if (!_showDataService)
        co_return;
    const auto ad = Machine().GetContext<AdStateContext>();
    _showDataService->Apply(AdFormat::Banner, ShowDataServiceInternal::TrackingIdKey, ad->TrackingId);
    if (_commands.SetCustomData)
        co_await _commands.SetCustomData->Execute({_showDataService->Get(AdFormat::Banner)}, {});
}

LoadBannerState::LoadBannerState(
    std::unique_ptr<IBannerLoadCommand> loadCommand, HandlerPtr<AdLoadResult> loadResultHandler,
    std::function<HandlerPtr<AdReviewResult>()> creativeIdHandlerFactory, AdEventReporter& eventReporter)
    : _loadCommand(std::move(loadCommand)),
      _loadResultHandler(std::move(loadResultHandler)),
      _creativeIdHandlerFactory(std::move(creativeIdHandlerFactory)),
      _eventReporter(eventReporter)
{
}

Task<TypeId> LoadBannerState::Process()
{
    const auto contexts = Machine().Contexts();
    const auto load = contexts->Get<LoadStateContext>();
    if (!_loadCommand || !_loadResultHandler)
    {
        ApplyLoadResult(*contexts, LoadFailureResult());
        co_return nullptr;
    }

    std::shared_ptr<PendingLoadRequest> request = load->PendingRequest();
    if (!request || !request->IsReported())
        ReportRequested(*contexts, *load);
    const bool isNew = !request;
    if (isNew)
        request = load->BeginPendingRequest(std::move(_loadResultHandler));
    request->MarkReported();
    if (isNew)
        co_await SendRequest(load);

    // If this wait is cancelled, the request stays open, and the next load takes it over.
    const AdLoadResult result = co_await request->Result().With(CancellationToken());
    load->EndPendingRequest(request);
    ApplyLoadResult(*contexts, result);
    _eventReporter.ReportLoaded(*contexts);
    if (!result.IsSuccess())
        ++load->LoadAttempt;
    co_return nullptr;
}

void LoadBannerState::ReportRequested(const ContextContainer& contexts, LoadStateContext& load)
{
    contexts.Get<BannerCreativeContext>()->CaptureAdReviewCreativeId(load);
    load.MarkRequestStarted();
    load.StartCreativeIdAwait(_creativeIdHandlerFactory());
    _eventReporter.ReportRequested(contexts);
    ++load.RequestAttempt;
}

Task<> LoadBannerState::SendRequest(std::shared_ptr<LoadStateContext> load)
{
    try
    {
        co_await _loadCommand->Execute(CancellationToken());
    }
    catch (...)
    {
        load->DropPendingRequest();
        throw;
    }
}

Task<> LoadBannerState::Exit()
{
    if (_loadResultHandler)
        _loadResultHandler->Dispose();
    co_return;
}

Task<TypeId> HideBannerState::Process()
{
    co_await _hideCommand->Execute({});
    co_return nullptr;
}

Task<TypeId> DestroyBannerState::Process()
{
    co_await _destroyCommand->Execute({});
    co_return TypeIdOf<EntryBannerState>();
}
