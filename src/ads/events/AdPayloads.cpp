#include "ads/events/AdPayloads.h"

#include "base/json/EnumByName.h"

void BidfloorInfoPayload::Fields(Archive& a)
{
    a("BaseRevenue", BaseRevenue);
    a("BidfloorId", BidfloorId);
    a("BidfloorLatency", BidfloorLatency);
    EnumByName(a, "BidfloorType", BidfloorType);
    a("CallNumber", CallNumber);
    a("IsBidfloorApplied", IsBidfloorApplied);
    a("LoadedRevenue", LoadedRevenue);
    a("RequestedRevenue", RequestedRevenue);
}

void AdEventPayload::Fields(Archive& a)
{
    EnumByName(a, "AdType", AdType);
    a("AdUnit", AdUnit);
    a("TrackingId", TrackingId);
}

void AdRequestedPayload::Fields(Archive& a)
{
    AdEventPayload::Fields(a);
    a("LoadAttempt", LoadAttempt);
    a("RequestAttempt", RequestAttempt);
}

void AdTrackedEventPayload::Fields(Archive& a)
{
    AdEventPayload::Fields(a);
    AdditionalInfoPayloadJsonConverter::Field(a, "AdditionalInfo", AdditionalInfo);
}

void AdMonetizedEventPayload::Fields(Archive& a)
{
    AdTrackedEventPayload::Fields(a);
    a("BidfloorInfo", BidfloorInfo);
    a("Revenue", Revenue);
}

void AdLoadedPayload::Fields(Archive& a)
{
    AdMonetizedEventPayload::Fields(a);
    a("LoadAttempt", LoadAttempt);
    EnumByName(a, "Status", Status);
}

void AdPlacementEventPayload::Fields(Archive& a)
{
    AdMonetizedEventPayload::Fields(a);
    a("Placement", Placement);
}

void AdStartedPayload::Fields(Archive& a)
{
    AdPlacementEventPayload::Fields(a);
    a("SubstitutionReason", SubstitutionReason);
}

void AdFinishedPayload::Fields(Archive& a)
{
    AdPlacementEventPayload::Fields(a);
    a("DisplayDuration", DisplayDuration);
    a("IsClicked", IsClicked);
    a("IsRewardReceived", IsRewardReceived);
    a("StartWatchTime", StartWatchTime);
    EnumByName(a, "Status", Status);
    a("SubstitutionReason", SubstitutionReason);
}

void AdUnitsListsPayload::Fields(Archive& a)
{
    a("Banners", Banners);
    a("Interstitials", Interstitials);
    a("Rewards", Rewards);
}

void AdInitializedPayload::Fields(Archive& a)
{
    a("AdUnitsDefault", AdUnitsDefault);
    a("AdUnitsRemoteConfig", AdUnitsRemoteConfig);
    a("Status", Status);
}

void AdValidatedPayload::Fields(Archive& a)
{
    a("AdUnit", AdUnit);
    EnumByName(a, "Format", Format);
    a("IsValid", IsValid);
    a("Reason", Reason);
}
