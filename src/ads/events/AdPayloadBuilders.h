#pragma once

#include "ads/events/AdPayloads.h"
#include "ads/providers/AdShowResult.h"

class AdSettings;
class ContextContainer;

// These make the events of one ad from what its contexts hold right now. Without the context of the ad there is no
// event; whatever else is missing counts as empty.

struct AdRequestedPayloadBuilder
{
    static std::optional<AdRequestedPayload> Build(const ContextContainer& contexts);
};

struct AdLoadedPayloadBuilder
{
    static std::optional<AdLoadedPayload> Build(const ContextContainer& contexts);
};

struct AdStartedPayloadBuilder
{
    static std::optional<AdStartedPayload> Build(const ContextContainer& contexts);
};

struct AdRevenuePayloadBuilder
{
    static std::optional<AdRevenuePayload> Build(const ContextContainer& contexts);
};

struct AdDisplayFailedPayloadBuilder
{
    static std::optional<AdDisplayFailedPayload> Build(const ContextContainer& contexts);
};

// Of a banner it tells the picture that was on the screen, not the one that is loaded by now.
struct AdFinishedPayloadBuilder
{
    static std::optional<AdFinishedPayload> Build(const ContextContainer& contexts);
};

struct AdInitializedPayloadBuilder
{
    static AdInitializedPayload Build(bool isSuccess, const AdSettings& settings);
};

struct AdEventContextReader
{
    // That of the show, else that with which the banner was created.
    static std::string Placement(const ContextContainer& contexts);
};

struct AdShowStatusResolver
{
    static AdShowStatuses Resolve(const std::optional<AdShowResult>& result);
};
