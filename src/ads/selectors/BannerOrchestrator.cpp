#include "ads/selectors/BannerOrchestrator.h"

#include "ads/contract/MediationContract.h"

BannerOrchestrator::BannerOrchestrator(
    BannerAdProvider& provider, const BannerConfiguration& unit, const BannerSelectorConfiguration& selector,
    Preferences& preferences)
    : _provider(provider),
      _loadConfig(unit.LoadConfiguration.value_or(BannerLoadConfiguration())),
      _revenue(preferences, unit.AdUnit(), selector),
      _setRevenueCommand(provider.ExtraData(), selector.Revenue)
{
}

void BannerOrchestrator::OnHide()
{
    _revenue.OnHide();
    _requestOutlivedHide = true;
}

void BannerOrchestrator::OnBannerCreated()
{
    _revenue.ResetLoadStates();
    StartBidfloorSearch();
}

Task<> BannerOrchestrator::BeforeLoad(CancelToken token)
{
    _requestOutlivedHide = false;
    _retryImmediately = false;
    const Decimal target = _revenue.GetTargetRevenue();
    AttachBidfloorSnapshot(target);
    return _setRevenueCommand.Execute(target, token);
}

void BannerOrchestrator::AfterLoad(const AdLoadResult& result)
{
    const bool hasOutlivedHide = std::exchange(_requestOutlivedHide, false);
    if (!_revenue.CanLoad())
        return;
    if (!result.IsSuccess())
        OnLoadFailed(result.ErrorInfo ? std::optional(result.ErrorInfo->Code) : std::nullopt, hasOutlivedHide);
    else if (result.AdInfo && result.AdInfo->Revenue > 0)
        _revenue.OnLoadSuccess(result.AdInfo->Revenue);
    else
        _revenue.ResetLoadStates();
}

double BannerOrchestrator::GetDelay() const
{
    return _retryImmediately ? 0 : BannerRefreshDelays::Resolve(_loadConfig, _revenue.Attempt());
}

void BannerOrchestrator::AttachBidfloorSnapshot(Decimal targetRevenue)
{
    const bool isActive = _revenue.IsBidfloorActive();
    if (isActive && _revenue.Attempt() == 0)
        StartBidfloorSearch();
    _provider.Bidfloor()->AttachSnapshot(
        {isActive, _revenue.StartRevenue(), targetRevenue, _revenue.Attempt(), BidfloorType::Single});
}

void BannerOrchestrator::StartBidfloorSearch()
{
    _provider.Bidfloor()->Reset();
    _provider.Bidfloor()->StartSearch();
}

void BannerOrchestrator::OnLoadFailed(std::optional<int> code, bool hasOutlivedHide)
{
    if (CheckInvalidAdUnitErrorCodeCommand::Execute(code))
        return;
    if (CheckLoadErrorCodeCommand::Execute(code))
        _revenue.IncrementAttempt();
    else
        _revenue.IncrementRetryOnly();
    _retryImmediately = hasOutlivedHide;
}
