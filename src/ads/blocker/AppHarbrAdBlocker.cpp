#include "ads/blocker/AppHarbrAdBlocker.h"

#include "ads/configuration/AdSettings.h"
#include "base/tasks/WhenAny.h"
#include "engine/frame/Wait.h"

namespace
{
// The number that stands for our mediation service in the blocker's own list.
constexpr int BlockerMediationId = 20;

AdBlockedDTO ConvertToAdBlockedDTO(const BlockerIncident& incident)
{
    return {
        .UnitId = incident.UnitId,
        .AdNetwork = incident.AdNetwork,
        .CreativeId = incident.CreativeId,
        .AdFormat = incident.AdFormat,
        .ShouldLoadNewAd = incident.ShouldLoadNewAd,
        .BlockReasons = incident.BlockReasons,
        .ReportReasons = incident.ReportReasons,
        .UserDefinedApplication = incident.UserDefinedApplication,
        .UserDefinedDomain = incident.UserDefinedDomain,
        .AnalyzeResult = incident.AnalyzeResult};
}
}

AppHarbrAdBlocker::AppHarbrAdBlocker(AppHarbrSettings settings, IAdBlockerSdk& sdk, MainThreadQueue& queue)
    : _adBlockerSettings(std::move(settings)),
      _sdk(sdk),
      _queue(queue)
{
}

Task<> AppHarbrAdBlocker::InitializeBeforeMediation(const AdSettings& adSettings)
{
    co_await InitializeAsync(adSettings);
}

Task<bool> AppHarbrAdBlocker::InitializeAsync(const AdSettings& adSettings)
{
    if (_isActive || !_adBlockerSettings.Enabled)
        co_return _isActive;

    if (!std::exchange(_isStarted, true))
    {
        _sdk.OnInitializationComplete.Add(this, &AppHarbrAdBlocker::OnInitializationComplete);
        _sdk.Initialize(BlockerMediationId, ConfigurationCreator::CreateConfiguration(adSettings, _adBlockerSettings));
        _sdk.OnAdBlocked.Add(this, &AppHarbrAdBlocker::OnAdBlockedEvent);
    }

    CancelSource limit;
    // Cancels the timer however the wait ends, even if this task is cancelled.
    const std::shared_ptr<void> release(nullptr, [limit](void*) mutable { limit.Cancel(); });
    co_await WhenAny(_start.GetTask(), Wait::Seconds(_adBlockerSettings.InitializationTimeoutSec, limit.Token()));
    co_return _isActive;
}

void AppHarbrAdBlocker::OnInitializationComplete(const std::optional<std::string>& error)
{
    _isActive = _isActive || !error;
    _queue.Post([start = _start, isSuccess = !error] { start.SetResult(isSuccess); });
}

bool AppHarbrAdBlocker::IsAdBlocked(const std::string& adUnitId, AdFormat adFormat)
{
    if (!_isActive || adUnitId.empty() || (adFormat != AdFormat::Reward && adFormat != AdFormat::Inter))
        return false;
    const auto format = adFormat == AdFormat::Reward ? MediationFormat::Rewarded : MediationFormat::Interstitial;
    return _sdk.GetAdState(format, adUnitId) == BlockerAdState::Blocked;
}

void AppHarbrAdBlocker::AddCallbacksExternalHandler(IBlockerCallbacksExternalHandler& handler)
{
    _externalHandlers.push_back(handler);
}

void AppHarbrAdBlocker::OnAdBlockedEvent(const std::shared_ptr<const BlockerIncident>& incident)
{
    if (incident)
        _queue.Post([notify = Callback<AdBlockedDTO>(this, &AppHarbrAdBlocker::OnAdBlocked),
                     record = ConvertToAdBlockedDTO(*incident)] { notify(record); });
}

// All handlers share one record, so each sees what the ones before it have written.
void AppHarbrAdBlocker::OnAdBlocked(AdBlockedDTO record)
{
    for (const auto& handler : _externalHandlers)
        if (handler)
            handler->OnAdBlockedEvent(record);
    if (record.ShouldLoadNewAd)
        OnShouldLoadNewAd(record);
}
