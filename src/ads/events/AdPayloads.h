#pragma once

#include "ads/AdFormat.h"
#include "ads/events/AdditionalInfoPayload.h"
#include "ads/events/BidfloorInfoPayload.h"
#include "ads/providers/AdLoadResult.h"

// The events that the ad library raises on its bus. A missing text is empty. WriteRecord(payload) gives the text form.

ENUM(AdShowStatuses, Success = 0, DisplayFailed = 1, Timeout = 2, Placeholder = 3)

struct AdEventPayload
{
    AdFormat AdType = AdFormat::Unknown;
    std::string AdUnit;
    // A GUID, the same in all events of one ad, from its request to its end.
    std::string TrackingId;

    void Fields(Archive& a);
};

// Raised before each request to the mediation service.
struct AdRequestedPayload : AdEventPayload
{
    // How many loads have failed before, and how many requests were sent before this one: for the same load, or, for a
    // banner, since it was created.
    int32_t LoadAttempt = 0;
    int32_t RequestAttempt = 0;

    void Fields(Archive& a);
};

struct AdTrackedEventPayload : AdEventPayload
{
    std::optional<AdditionalInfoPayload> AdditionalInfo;

    void Fields(Archive& a);
};

struct AdMonetizedEventPayload : AdTrackedEventPayload
{
    std::optional<BidfloorInfoPayload> BidfloorInfo;
    // If the ad came without a price, this is the floor for which it was requested.
    Decimal Revenue;

    void Fields(Archive& a);
};

// A load has ended, successfully or not.
struct AdLoadedPayload : AdMonetizedEventPayload
{
    int32_t LoadAttempt = 0;
    AdLoadStatuses Status = AdLoadStatuses::Success;

    void Fields(Archive& a);
};

struct AdPlacementEventPayload : AdMonetizedEventPayload
{
    std::string Placement;

    void Fields(Archive& a);
};

// A show was passed to the service, or a banner displays a new creative.
struct AdStartedPayload : AdPlacementEventPayload
{
    std::string SubstitutionReason;

    void Fields(Archive& a);
};

struct AdRevenuePayload : AdPlacementEventPayload
{
};

struct AdDisplayFailedPayload : AdPlacementEventPayload
{
};

// A show that was reported as started has ended.
struct AdFinishedPayload : AdPlacementEventPayload
{
    // Whole seconds.
    int32_t DisplayDuration = 0;
    bool IsClicked = false;
    bool IsRewardReceived = false;
    // Unix time in milliseconds.
    int64_t StartWatchTime = 0;
    AdShowStatuses Status = AdShowStatuses::Success;
    std::string SubstitutionReason;

    void Fields(Archive& a);
};

struct AdUnitsListsPayload
{
    std::vector<std::string> Banners;
    std::vector<std::string> Interstitials;
    std::vector<std::string> Rewards;

    void Fields(Archive& a);
};

// The set-up has succeeded, or has failed for the first time.
struct AdInitializedPayload
{
    // The ad units of the built-in configuration, and those of the one in force.
    AdUnitsListsPayload AdUnitsDefault;
    AdUnitsListsPayload AdUnitsRemoteConfig;
    // "success" or "failure".
    std::string Status;

    void Fields(Archive& a);
};

// The verdict on an ad unit is new or has changed.
struct AdValidatedPayload
{
    std::string AdUnit;
    AdFormat Format = AdFormat::Unknown;
    bool IsValid = false;
    std::string Reason;

    void Fields(Archive& a);
};
