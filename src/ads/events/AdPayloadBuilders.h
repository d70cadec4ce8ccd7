#pragma once

#include "ads/events/AdPayloads.h"
#include "ads/providers/AdShowResult.h"

class AdSettings;
class ContextContainer;

// Makes the events of one ad from what its contexts hold right now. Without the context of the ad there is no event;
// whatever else is missing counts as empty.
namespace AdPayloadBuilders
{
std::optional<AdRequestedPayload> Requested(const ContextContainer& contexts);
std::optional<AdLoadedPayload> Loaded(const ContextContainer& contexts);
std::optional<AdStartedPayload> Started(const ContextContainer& contexts);
std::optional<AdRevenuePayload> Revenue(const ContextContainer& contexts);
std::optional<AdDisplayFailedPayload> DisplayFailed(const ContextContainer& contexts);
// Of a banner it tells the picture that was on the screen, not the one that is loaded by now.
std::optional<AdFinishedPayload> Finished(const ContextContainer& contexts);
AdInitializedPayload Initialized(bool isSuccess, const AdSettings& settings);

// That of the show, else that with which the banner was created.
std::string Placement(const ContextContainer& contexts);
AdShowStatuses ShowStatus(const std::optional<AdShowResult>& result);
}
