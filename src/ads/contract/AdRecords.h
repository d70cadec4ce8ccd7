#pragma once

#include "base/collections/OrderedMap.h"
#include "base/math/Decimal.h"

#include <any>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class Archive;
struct NetworkResponseInfoDTO;

// What a mediation service reports, in records of our own, which the binding fills in. A missing text is empty.
// WriteRecord(record) gives the text form of each.

// The networks that were asked for one ad.
struct WaterfallInfoDTO
{
    WaterfallInfoDTO();

    std::string Name;
    std::string TestName;
    std::vector<NetworkResponseInfoDTO> NetworkResponses;
    int64_t LatencyMillis = 0;

    void Fields(Archive& a);
};

struct ErrorInfoDTO
{
    int32_t Code = 0;
    std::string Message;
    int32_t MediatedNetworkErrorCode = 0;
    std::string MediatedNetworkErrorMessage;
    std::string AdLoadFailureInfo;
    std::optional<WaterfallInfoDTO> waterfallInfoDto;
    int64_t LatencyMillis = 0;

    void Fields(Archive& a);
};

struct MediatedNetworkInfoDTO
{
    std::string Name;
    std::string AdapterClassName;
    std::string AdapterVersion;
    std::string SdkVersion;
    int32_t InitializationStatus = 0;

    void Fields(Archive& a);
};

struct NetworkResponseInfoDTO
{
    int32_t AdLoadState = 0;
    std::optional<MediatedNetworkInfoDTO> MediatedNetwork;
    // Fields leaves them out, so they are never written.
    std::shared_ptr<const OrderedMap<std::string, std::any>> Credentials;
    bool IsBidding = false;
    int64_t LatencyMillis = 0;
    std::optional<ErrorInfoDTO> Error;

    void Fields(Archive& a);
};

// One ad that is loaded or shown.
struct AdInfoDTO
{
    std::string AdUnitIdentifier;
    // The service's own name for the format.
    std::string AdFormat;
    std::string NetworkName;
    std::string NetworkPlacement;
    std::string Placement;
    std::string CreativeIdentifier;
    Decimal Revenue;
    std::string RevenuePrecision;
    std::optional<WaterfallInfoDTO> WaterfallInfo;
    int64_t LatencyMillis = 0;
    std::string DspName;

    void Fields(Archive& a);
};

struct RewardDTO
{
    std::string Label;
    int32_t Amount = 0;

    void Fields(Archive& a);
};

// How the start of the service went.
struct InitializeInfoDTO
{
    bool IsSuccess = false;
    std::string Country;
    bool IsTestMode = false;

    void Fields(Archive& a);
};

// The results of the binding's handlers.

// An ad was loaded, hidden or clicked, or its revenue was paid.
struct AdResult
{
    std::optional<AdInfoDTO> AdInfo;

    void Fields(Archive& a);
};

struct AdErrorResult
{
    std::optional<ErrorInfoDTO> ErrorInfo;

    void Fields(Archive& a);
};

struct AdDisplayFailedResult
{
    std::optional<AdInfoDTO> AdInfo;
    std::optional<ErrorInfoDTO> ErrorInfo;

    void Fields(Archive& a);
};

// The service has replaced an expired ad with a new one.
struct AdExpiredResult
{
    std::optional<AdInfoDTO> ExpiredAdInfo;
    std::optional<AdInfoDTO> NewAdInfo;

    void Fields(Archive& a);
};

struct AdReviewResult
{
    std::optional<AdInfoDTO> AdInfo;
    std::string CreativeId;

    void Fields(Archive& a);
};

struct AdRewardGrantedResult
{
    std::optional<AdInfoDTO> AdInfo;
    RewardDTO Reward;

    void Fields(Archive& a);
};
