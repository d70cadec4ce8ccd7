#include "ads/quality/AdInfoDtoMapper.h"

Json AdInfoDtoMapper::ExtractAdUnitOnly(const std::string& adUnit)
{
    Json map = Json::Object();
    map.Set("ad_unit", adUnit);
    return map;
}

Json AdInfoDtoMapper::ExtractAdditionalInfo(const AdditionalInfoPayload& info)
{
    Json map = ExtractAdUnitOnly(info.AdUnit);
    map.Set("test_name", info.TestName);
    map.Set("waterfall_name", info.WaterfallName);
    map.Set("waterfall_latency", int32_t(info.WaterfallLatency));
    map.Set("call_back_latency", int32_t(info.CallBackLatency));
    map.Set("sdk_latency", int32_t(info.SdkLatency));
    if (info.Success)
    {
        map.Set("network", info.Success->Network);
        map.Set("creative_id", info.Success->CreativeId);
        map.Set("ad_review_creative_id", info.Success->AdReviewCreativeId);
    }
    else if (info.Failure)
    {
        map.Set("max_code", std::to_string(info.Failure->MaxCode));
        map.Set("max_message", info.Failure->MaxMessage);
        map.Set("network_code", std::to_string(info.Failure->NetworkCode));
        map.Set("network_message", info.Failure->NetworkMessage);
    }
    return map;
}

Json AdInfoDtoMapper::ExtractBidfloorInfo(const BidfloorInfoPayload& bidfloor)
{
    Json map = Json::Object();
    map.Set("bidfloor_id", bidfloor.BidfloorId);
    map.Set("base_revenue", ToJson(bidfloor.BaseRevenue));
    map.Set("requested_revenue", ToJson(bidfloor.RequestedRevenue));
    map.Set("loaded_revenue", ToJson(bidfloor.LoadedRevenue));
    map.Set("call_number", bidfloor.CallNumber);
    map.Set("bidfloor_latency", int32_t(bidfloor.BidfloorLatency));
    map.Set("bidfloor_type", int32_t(bidfloor.BidfloorType));
    return map;
}

Json AdInfoDtoMapper::ExtractAdUnits(const AdUnitsListsPayload& units)
{
    Json map = Json::Object();
    map.Set("banners", ToJson(units.Banners));
    map.Set("interstitials", ToJson(units.Interstitials));
    map.Set("rewards", ToJson(units.Rewards));
    return map;
}

Json AdInfoDtoMapper::ToJson(Decimal amount)
{
    return Json::Parse(amount.ToString());
}

Json AdInfoDtoMapper::ToJson(const std::vector<std::string>& texts)
{
    Json list = Json::Array();
    for (const std::string& text : texts)
        list.Add(text);
    return list;
}
