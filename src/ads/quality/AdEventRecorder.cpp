#include "ads/quality/AdEventRecorder.h"

#include <array>

void AdEventRecorder::Setup(const ILastCrashes* crashes)
{
    _models.clear();
    std::optional<AdLifecycleDataModel> report = _services.DataService.GetReport(AdType);
    if (!report)
        return;

    _services.DataService.DeleteReport(AdType);
    if (crashes && crashes->HadCrashesThisLaunch())
    {
        report->CrashesId = crashes->GetLastCrashesId();
        _services.EventProvider.SendReportCrash(*report);
    }
    else
        _services.EventProvider.SendReportUserNotReturned(*report);
}

AdEventRecorder::Track AdEventRecorder::GetTrackId(const std::string& adUnit) const
{
    constexpr std::array steps{"", "load", "ready", "show"};
    const auto model = _models.find(adUnit);
    if (model == _models.end())
        return {};
    return {model->second.TrackingId(), steps.at(size_t(model->second.Phase))};
}

void AdEventRecorder::OnRequested(const AdRequestedPayload& payload)
{
    AdLifecycleDataModel& model = _models[payload.AdUnit];
    // An ad that was discarded unseen must not leave its tracking id to the next one.
    if (model.Phase == AdLifecyclePhase::Loaded)
        model = {};
    model.Requested = payload;
    model.Phase = AdLifecyclePhase::Requested;
    if (SendLoadFunnelEvents())
        _services.EventProvider.SendAdRequestedEvent(model);
}

void AdEventRecorder::OnLoaded(const AdLoadedPayload& payload)
{
    AdLifecycleDataModel& model = _models[payload.AdUnit];
    const bool isLoaded = payload.Status == AdLoadStatuses::Success;
    model.Apply(payload, MarkExpiredOnReload() && model.Phase == AdLifecyclePhase::Loaded && isLoaded);
    if (!isLoaded)
    {
        if (SendLoadFunnelEvents())
            _services.EventProvider.SendAdLoadFailedEvent(model);
        _models.erase(payload.AdUnit);
        return;
    }

    model.Phase = AdLifecyclePhase::Loaded;
    if (SendLoadFunnelEvents())
        _services.EventProvider.SendAdLoadedEvent(model);
}

void AdEventRecorder::OnStarted(const AdStartedPayload& payload)
{
    const DateTime now = UtcNowOf(_services.Time);
    AdLifecycleDataModel& model = _models[payload.AdUnit];
    model.Apply(payload, now);
    model.Phase = AdLifecyclePhase::Displayed;
    OnShowStarted(model);
    _services.EventWatcher.AddEvent(AdType, {payload.AdUnit, AdEventTypes::Display, now});
    _services.DataService.SaveReport(AdType, model);
    if (SendStartedEvent())
        _services.EventProvider.SendAdStartedEvent(model);
}

void AdEventRecorder::OnRevenue(const AdRevenuePayload& payload)
{
    const auto model = _models.find(payload.AdUnit);
    if (model != _models.end() && model->second.Phase >= AdLifecyclePhase::Loaded)
        model->second.RevenuePaid = payload;
}

void AdEventRecorder::OnFinished(const AdFinishedPayload& payload)
{
    // The model is removed first: whatever happens below, the show is over.
    AdLifecycleDataModel model = std::move(_models[payload.AdUnit]);
    Clear(payload.AdUnit);

    model.Apply(payload);
    model.Phase = AdLifecyclePhase::Displayed;
    OnShowFinished(model);
    if (payload.Status == AdShowStatuses::DisplayFailed)
        return _services.EventProvider.SendReportError(model);
    OnShowSucceeded(payload, model);
    _services.EventProvider.SendReportSuccess(model);
}

void AdEventRecorder::Clear(const std::string& adUnit)
{
    _models.erase(adUnit);
    _services.DataService.DeleteReport(AdType);
}

FullscreenAdEventRecorder::FullscreenAdEventRecorder(
    AdFormat format, AdRecorderServices services, IAdAudioTracker& audio)
    : AdEventRecorder(format, services),
      _audio(audio)
{
    audio.CategoryChanged.Add(this, &FullscreenAdEventRecorder::OnCategoryChanged);
}

void FullscreenAdEventRecorder::OnShowStarted(AdLifecycleDataModel& model)
{
    _audioUnit = model.AdUnit();
    model.Audio = _audio.Begin();
}

void FullscreenAdEventRecorder::OnShowFinished(AdLifecycleDataModel& model)
{
    _audioUnit.reset();
    model.Audio = _audio.End();
}

// Saved immediately, since the process may be killed while the ad is on the screen.
void FullscreenAdEventRecorder::OnCategoryChanged(const AdAudioInfo& info)
{
    const auto model = _audioUnit ? _models.find(*_audioUnit) : _models.end();
    if (model == _models.end())
        return;
    model->second.Audio = info;
    _services.DataService.SaveReport(AdType, model->second);
}

BannerAdEventRecorder::BannerAdEventRecorder(AdRecorderServices services, AppLifeCycleController& lifeCycle)
    : AdEventRecorder(AdFormat::Banner, services),
      _lifeCycle(lifeCycle)
{
    lifeCycle.AddLifeCycleItem(*this);
}

void BannerAdEventRecorder::OnAppFocus(bool hasFocus)
{
    for (auto& [adUnit, model] : _models)
        if (!hasFocus && model.Phase == AdLifecyclePhase::Displayed)
            model.MarkFocusLost(UtcNowOf(_services.Time));
}

void BannerAdEventRecorder::OnShowSucceeded(const AdFinishedPayload& payload, AdLifecycleDataModel& model)
{
    if (!payload.IsClicked && !IsAutoRedirect(model))
        return;
    _services.EventProvider.SendReportAutoRedirect(model);
    model.ClearFocusLost();
}

// A full-screen ad also takes the focus, so if there was one recently, the banner is not to blame.
bool BannerAdEventRecorder::IsAutoRedirect(const AdLifecycleDataModel& model)
{
    return model.FocusLostAt && model.DisplayedAt &&
           (*model.FocusLostAt - *model.DisplayedAt).TotalSeconds() <= TimeDetectAutoRedirect &&
           _services.EventWatcher.TryGetEventTime({AdFormat::Inter, AdFormat::Reward}, AdEventTypes::Display).empty();
}
