#include "ads/banner/BannerAdProvider.h"

#include "ads/banner/BannerContexts.h"
#include "ads/banner/BannerRefreshers.h"
#include "ads/banner/BannerStates.h"
#include "ads/banner/ShowBannerState.h"
#include "ads/providers/LoadStateContext.h"

// The refresh loop goes first; otherwise it would take its cancelled load for a failure and load again.
BannerAdProvider::~BannerAdProvider()
{
    if (_refreshers && _refreshers->Loop)
        _refreshers->Loop->Retire();
    Retire();
}

Task<> BannerAdProvider::Initialize(BannerConfiguration configuration)
{
    InitializeServices(std::make_shared<BannerConfiguration>(configuration));
    co_await Machine().ChangeState<EntryBannerState>();
}

BannerStates BannerAdProvider::State()
{
    if (_isDisposed)
        return BannerStates::NotInitialized;
    if (Machine().IsInState<EntryBannerState>())
        return BannerStates::Initialized;
    if (Machine().IsInState<ShowBannerState>())
        return BannerStates::Showing;
    return Machine().IsInState<HideBannerState>() ? BannerStates::Hided : BannerStates::NotInitialized;
}

Task<> BannerAdProvider::Show(std::string placement, BannerShowParams showParams)
{
    auto create = GetContext<BannerCreateContext>();
    if (_isDisposed || !create)
        co_return;

    if (create->Configuration && create->Configuration->IsCompatible(showParams))
    {
        create->Placement = placement;
        if (const auto shown = std::dynamic_pointer_cast<ShowBannerState>(Machine().GetState()))
        {
            create->Configuration = showParams;
            co_await shown->UpdateShowParams(placement, showParams.extraShowParams);
            co_return;
        }
    }
    else
    {
        if (HasBanner())
            co_await Machine().ChangeState<DestroyBannerState>();
        create = GetContext<BannerCreateContext>();
        create->Configuration = showParams;
        create->Placement = placement;
        co_await Machine().ChangeState<CreateBannerState>();
    }
    co_await Machine().ChangeState<ShowBannerState>();
}

Task<> BannerAdProvider::Hide()
{
    if (!_isDisposed && Machine().GetState() && !Machine().IsInState<EntryBannerState>())
        co_await Machine().ChangeState<HideBannerState>();
}

Task<> BannerAdProvider::Dispose()
{
    _isDisposed = true;
    BannerRefreshLoop* loop = _refreshers->Loop.get();
    if (loop)
        loop->Stop();
    LoadService()->StopLoad();
    if (HasBanner())
        co_await Machine().ChangeState<DestroyBannerState>();
    if (loop)
        co_await loop->AwaitFinishing();
    if (_refreshers->Guard)
        _refreshers->Guard->Dispose();
    ReleaseBidfloor();
}

bool BannerAdProvider::HasPendingRequest() const
{
    const auto load = GetContext<LoadStateContext>();
    return load && load->HasPendingRequest();
}

Task<AdLoadResult> BannerAdProvider::LoadAsync(CancelToken token)
{
    co_await _loadLock.Wait(token);
    const Semaphore::Turn turn(_loadLock);
    if (!Machine().Contexts())
        co_return LoadFailureResult();
    co_await Machine().ExecuteState<LoadBannerState>(token);
    co_return GetContext<LoadStateContext>()->LoadResult.value_or(LoadFailureResult());
}

bool BannerAdProvider::HasBanner() const
{
    return Machine().IsInState<ShowBannerState>() || Machine().IsInState<HideBannerState>();
}
