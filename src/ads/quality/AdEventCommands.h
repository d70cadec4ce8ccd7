#pragma once

#include "ads/contract/IAdBlocker.h"
#include "ads/quality/AdLifecycleDataModel.h"
#include "base/json/Json.h"

// One report about the quality of ads.
struct AdEvent
{
    std::string Name;
    Json Parameters;
};

namespace AdBiEventKeys
{
constexpr const char* AdRequested = "ad_requested";
constexpr const char* AdLoaded = "ad_loaded";
constexpr const char* AdStarted = "ad_started";
constexpr const char* AdFinished = "ad_finished";
}

// Each makes one kind of report. What a model lacks is reported as empty, 0 or false.
AdEvent AdRequestedEventCommand(const AdLifecycleDataModel& model);
AdEvent AdLoadedEventCommand(const AdLifecycleDataModel& model);
AdEvent AdStartedEventCommand(const AdLifecycleDataModel& model);
AdEvent AdRedirectedEventCommand(const AdLifecycleDataModel& model);
// If the given status is not empty, it replaces that of the show.
AdEvent AdFinishedEventCommand(
    const AdLifecycleDataModel& model, std::optional<bool> isUserReturned, const std::string& status, DateTime now);
AdEvent AdInitializedEventCommand(const AdInitializedPayload& payload);
AdEvent AdValidatedEventCommand(const AdValidatedPayload& payload);
AdEvent AdBlockedEventCommand(const AdBlockedDTO& blocked);
