#include "ads/quality/AdEventCommands.h"

#include "ads/quality/AdFormatMapper.h"
#include "ads/quality/AdInfoDtoMapper.h"
#include "base/dates/Timestamps.h"

namespace
{
template <class Payload>
const Payload* PayloadOrNull(const std::optional<Payload>& payload)
{
    return payload ? &*payload : nullptr;
}

Json IdentityParameters(const AdLifecycleDataModel& model)
{
    Json map = Json::Object();
    map.Set("ad_type", AdFormatMapper::ToString(model.Type()));
    map.Set("tracking_id", model.TrackingId());
    return map;
}

Json MonetizedParameters(const AdLifecycleDataModel& model, const AdMonetizedEventPayload* payload, bool hasRevenue)
{
    const AdditionalInfoPayload unknown{
        .AdUnit = payload && !payload->AdUnit.empty() ? payload->AdUnit : model.AdUnit(),
        .Success = AdditionalInfoSuccessPayload()};
    Json map = IdentityParameters(model);
    map.Set(
        "additional_info",
        AdInfoDtoMapper::ExtractAdditionalInfo(payload ? payload->AdditionalInfo.value_or(unknown) : unknown));
    if (payload && payload->BidfloorInfo)
        map.Set("bidfloor_info", AdInfoDtoMapper::ExtractBidfloorInfo(*payload->BidfloorInfo));
    if (hasRevenue)
        map.Set("revenue", AdInfoDtoMapper::ToJson(payload ? payload->Revenue : Decimal()));
    return map;
}

Json PlacementParameters(const AdLifecycleDataModel& model, const AdPlacementEventPayload* payload)
{
    Json map = MonetizedParameters(model, payload, true);
    map.Set("placement", payload ? Json(payload->Placement) : Json());
    std::string reason = model.Finished ? model.Finished->SubstitutionReason : "";
    if (reason.empty() && model.Started)
        reason = model.Started->SubstitutionReason;
    if (!reason.empty())
        map.Set("substitution_reason", reason);
    return map;
}

void AddAudioParameters(Json& map, const AdAudioInfo& audio)
{
    Json info = map.At("additional_info");
    info.Set("is_sdk_muted", audio.IsSdkMuted);
    info.Set("audio_category_status", audio.IsAudioCategoryChanged ? "changed" : "not changed");
    map.Set("additional_info", std::move(info));
}

// In the reports, a load without an answer is also called "expired".
const char* LoadStatusText(const AdLifecycleDataModel& model)
{
    const AdLoadStatuses status = model.Loaded ? model.Loaded->Status : AdLoadStatuses::Failure;
    if (model.IsExpired || status == AdLoadStatuses::Timeout)
        return "expired";
    return status == AdLoadStatuses::Success ? "success" : "failure";
}

const char* ShowStatusText(AdShowStatuses status)
{
    return status == AdShowStatuses::DisplayFailed ? "display_failed"
           : status == AdShowStatuses::Timeout     ? "timeout"
           : status == AdShowStatuses::Placeholder ? "placeholder"
                                                   : "success";
}
}

AdEvent AdRequestedEventCommand(const AdLifecycleDataModel& model)
{
    const AdRequestedPayload request = model.Requested.value_or(AdRequestedPayload());
    Json map = IdentityParameters(model);
    map.Set(
        "additional_info",
        AdInfoDtoMapper::ExtractAdUnitOnly(request.AdUnit.empty() ? model.AdUnit() : request.AdUnit));
    map.Set("request_attempt", request.RequestAttempt);
    map.Set("load_attempt", request.LoadAttempt);
    return {AdBiEventKeys::AdRequested, std::move(map)};
}

AdEvent AdLoadedEventCommand(const AdLifecycleDataModel& model)
{
    Json map = MonetizedParameters(model, PayloadOrNull(model.Loaded), true);
    map.Set("load_attempt", model.Loaded ? model.Loaded->LoadAttempt : 0);
    map.Set("status", LoadStatusText(model));
    return {AdBiEventKeys::AdLoaded, std::move(map)};
}

AdEvent AdStartedEventCommand(const AdLifecycleDataModel& model)
{
    return {AdBiEventKeys::AdStarted, PlacementParameters(model, PayloadOrNull(model.Started))};
}

AdEvent AdRedirectedEventCommand(const AdLifecycleDataModel& model)
{
    Json map = MonetizedParameters(model, model.LatestMonetized(), false);
    map.Set("is_clicked", model.Finished && model.Finished->IsClicked);
    return {"ad_redirected", std::move(map)};
}

AdEvent AdFinishedEventCommand(
    const AdLifecycleDataModel& model, std::optional<bool> isUserReturned, const std::string& status, DateTime now)
{
    const AdFinishedPayload end = model.Finished.value_or(AdFinishedPayload());
    const DateTime displayedAt = model.DisplayedAt.value_or(now);

    Json map = PlacementParameters(model, model.LatestPlacement());
    map.Set("is_clicked", end.IsClicked);
    map.Set(
        "display_duration",
        model.Finished ? end.DisplayDuration : int32_t((now - displayedAt).Ticks / TimeSpan::TicksPerSecond));
    map.Set("start_watch_time", end.StartWatchTime >= 1 ? end.StartWatchTime : ToUnixMilliseconds(displayedAt));
    map.Set("status", status.empty() ? ShowStatusText(end.Status) : status);
    if (model.Type() != AdFormat::Banner)
    {
        map.Set("is_reward_received", end.IsRewardReceived);
        if (model.Audio)
            AddAudioParameters(map, *model.Audio);
    }
    if (isUserReturned)
        map.Set("is_user_returned", *isUserReturned);
    if (!model.CrashesId.empty())
        map.Set("crash_id", model.CrashesId);
    return {AdBiEventKeys::AdFinished, std::move(map)};
}

AdEvent AdInitializedEventCommand(const AdInitializedPayload& payload)
{
    Json map = Json::Object();
    map.Set("ad_units_default", AdInfoDtoMapper::ExtractAdUnits(payload.AdUnitsDefault));
    map.Set("ad_units_remote_config", AdInfoDtoMapper::ExtractAdUnits(payload.AdUnitsRemoteConfig));
    map.Set("status", payload.Status);
    return {"ad_initialized", std::move(map)};
}

AdEvent AdValidatedEventCommand(const AdValidatedPayload& payload)
{
    Json map = Json::Object();
    map.Set("is_valid", payload.IsValid);
    map.Set("status", payload.Reason);
    map.Set("additional_info", AdInfoDtoMapper::ExtractAdUnitOnly(payload.AdUnit));
    return {"ad_validated", std::move(map)};
}

AdEvent AdBlockedEventCommand(const AdBlockedDTO& blocked)
{
    Json map = Json::Object();
    map.Set("ad_type", AdFormatMapper::Normalize(blocked.AdFormat));
    map.Set("tracking_id", blocked.TrackingId);
    Json& info = map.Set("additional_info", AdInfoDtoMapper::ExtractAdUnitOnly(blocked.UnitId));
    info.Set("network", blocked.AdNetwork);
    info.Set("creative_id", blocked.CreativeId);
    info.Set("should_load_new_ad", blocked.ShouldLoadNewAd);
    info.Set("block_reasons", AdInfoDtoMapper::ToJson(blocked.BlockReasons));
    info.Set("report_reasons", AdInfoDtoMapper::ToJson(blocked.ReportReasons));
    info.Set("user_defined_domain", blocked.UserDefinedDomain);
    info.Set("user_defined_application", blocked.UserDefinedApplication);
    info.Set("analyze_results", blocked.AnalyzeResult);
    info.Set("step", blocked.StepName);
    return {"ad_blocked", std::move(map)};
}
