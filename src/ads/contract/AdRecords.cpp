#include "ads/contract/AdRecords.h"

#include "base/json/Archive.h"

WaterfallInfoDTO::WaterfallInfoDTO() = default;

void WaterfallInfoDTO::Fields(Archive& a)
{
    a("Name", Name);
    a("TestName", TestName);
    a("NetworkResponses", NetworkResponses);
    a("LatencyMillis", LatencyMillis);
}

void ErrorInfoDTO::Fields(Archive& a)
{
    a("Code", Code);
    a("Message", Message);
    a("MediatedNetworkErrorCode", MediatedNetworkErrorCode);
    a("MediatedNetworkErrorMessage", MediatedNetworkErrorMessage);
    a("AdLoadFailureInfo", AdLoadFailureInfo);
    a("waterfallInfoDto", waterfallInfoDto);
    a("LatencyMillis", LatencyMillis);
}

void MediatedNetworkInfoDTO::Fields(Archive& a)
{
    a("Name", Name);
    a("AdapterClassName", AdapterClassName);
    a("AdapterVersion", AdapterVersion);
    a("SdkVersion", SdkVersion);
    a("InitializationStatus", InitializationStatus);
}

void NetworkResponseInfoDTO::Fields(Archive& a)
{
    a("AdLoadState", AdLoadState);
    a("MediatedNetwork", MediatedNetwork);
    a("IsBidding", IsBidding);
    a("LatencyMillis", LatencyMillis);
    a("Error", Error);
}

void AdInfoDTO::Fields(Archive& a)
{
    a("AdUnitIdentifier", AdUnitIdentifier);
    a("AdFormat", AdFormat);
    a("NetworkName", NetworkName);
    a("NetworkPlacement", NetworkPlacement);
    a("Placement", Placement);
    a("CreativeIdentifier", CreativeIdentifier);
    a("Revenue", Revenue);
    a("RevenuePrecision", RevenuePrecision);
    a("WaterfallInfo", WaterfallInfo);
    a("LatencyMillis", LatencyMillis);
    a("DspName", DspName);
}

void RewardDTO::Fields(Archive& a)
{
    a("Label", Label);
    a("Amount", Amount);
}

void InitializeInfoDTO::Fields(Archive& a)
{
    a("IsSuccess", IsSuccess);
    a("Country", Country);
    a("IsTestMode", IsTestMode);
}

void AdResult::Fields(Archive& a)
{
    a("AdInfo", AdInfo);
}

void AdErrorResult::Fields(Archive& a)
{
    a("ErrorInfo", ErrorInfo);
}

void AdDisplayFailedResult::Fields(Archive& a)
{
    a("AdInfo", AdInfo);
    a("ErrorInfo", ErrorInfo);
}

void AdExpiredResult::Fields(Archive& a)
{
    a("ExpiredAdInfo", ExpiredAdInfo);
    a("NewAdInfo", NewAdInfo);
}

void AdReviewResult::Fields(Archive& a)
{
    a("AdInfo", AdInfo);
    a("CreativeId", CreativeId);
}

void AdRewardGrantedResult::Fields(Archive& a)
{
    a("AdInfo", AdInfo);
    a("Reward", Reward);
}
