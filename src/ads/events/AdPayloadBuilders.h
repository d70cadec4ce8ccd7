#pragma once

#include "ads/events/AdPayloads.h"
#include "ads/providers/AdShowResult.h"

class AdSettings;
class ContextContainer;

// These build the events of one ad from the current state of its contexts. Without an AdStateContext there is no event;
// everything else that is missing stays empty.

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

// For a banner, describes the creative that was on the screen, not the one that has been loaded since.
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
    // The placement of the show, or else the one with which the banner was created.
    static std::string Placement(const ContextContainer& contexts);
};

struct AdShowStatusResolver
{
    static AdShowStatuses Resolve(const std::optional<AdShowResult>& result);
};
