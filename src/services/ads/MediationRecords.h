#pragma once

#include "base/collections/OrderedMap.h"
#include "base/enums/Enum.h"

#include <any>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// What the mediation reports about its advertisements. Records that may be missing are passed as pointers.

ENUM(MediationFormat, Interstitial, Rewarded, Banner, AppOpen)

ENUM(
    MediationBannerPosition, TopLeft, TopCenter, TopRight, Centered, CenterLeft, CenterRight, BottomLeft, BottomCenter,
    BottomRight)

namespace MediationErrors
{
constexpr int Unspecified = -1;
constexpr int NoFill = 204;
constexpr int LoadFailed = -5001;
constexpr int InvalidAdUnit = -5603;
constexpr int DisplayFailed = -4205;
}

// A network that the mediation asks for advertisements.
struct MediatedNetwork
{
    std::string Name;
    std::string AdapterClassName;
    std::string AdapterVersion;
    std::string SdkVersion;
    // From -4 (not started) to 1 (started with success).
    int InitializationStatus = -4;
};

struct MediationError;

struct MediationNetworkResponse
{
    // 0 not asked, 1 loaded, 2 failed.
    int AdLoadState = 0;
    std::shared_ptr<const MediatedNetwork> Network;
    std::shared_ptr<const OrderedMap<std::string, std::any>> Credentials;
    bool IsBidding = false;
    int64_t LatencyMillis = 0;
    std::shared_ptr<const MediationError> Error;
};

// The networks in the order in which they were asked.
struct MediationWaterfall
{
    std::string Name;
    std::string TestName;
    std::optional<std::vector<std::shared_ptr<const MediationNetworkResponse>>> NetworkResponses;
    int64_t LatencyMillis = 0;
};

struct MediationError
{
    int Code = 0;
    std::string Message;
    int MediatedNetworkErrorCode = 0;
    std::string MediatedNetworkErrorMessage;
    std::string AdLoadFailureInfo;
    std::shared_ptr<const MediationWaterfall> Waterfall;
    int64_t LatencyMillis = 0;
};

struct MediationAd
{
    std::string AdUnitIdentifier;
    std::string AdFormat;
    std::string NetworkName;
    std::string NetworkPlacement;
    std::string Placement;
    std::string CreativeIdentifier;
    double Revenue = 0;
    std::string RevenuePrecision;
    std::shared_ptr<const MediationWaterfall> Waterfall;
    int64_t LatencyMillis = 0;
    std::string DspName;
};

struct MediationReward
{
    std::string Label;
    int Amount = 0;
};

// The result of starting the mediation.
struct MediationConfiguration
{
    bool IsSuccessfullyInitialized = false;
    std::string CountryCode;
    bool IsTestModeEnabled = false;
};

using MediationAdPtr = std::shared_ptr<const MediationAd>;
using MediationErrorPtr = std::shared_ptr<const MediationError>;
using MediationConfigurationPtr = std::shared_ptr<const MediationConfiguration>;
