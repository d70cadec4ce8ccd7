#include "ads/events/AdditionalInfoPayload.h"

#include "base/json/Archive.h"

namespace
{
Json TextOrNull(const std::string& text)
{
    return text.empty() ? Json() : Json(text);
}

std::string TextMember(const Json& json, std::string_view name)
{
    const Json* member = json.Find(name);
    return member && !member->IsNull() ? member->AsText() : "";
}

int64_t NumberMember(const Json& json, std::string_view name)
{
    const Json* member = json.Find(name);
    return member && !member->IsNull() ? member->AsInt64() : 0;
}

AdditionalInfoPayload ReadAdditionalInfo(const Json& json)
{
    AdditionalInfoPayload info{
        .AdUnit = TextMember(json, "AdUnit"),
        .WaterfallName = TextMember(json, "WaterfallName"),
        .TestName = TextMember(json, "TestName"),
        .CallBackLatency = NumberMember(json, "CallBackLatency"),
        .SdkLatency = NumberMember(json, "SdkLatency"),
        .WaterfallLatency = NumberMember(json, "WaterfallLatency"),
    };
    if (json.Find("MaxCode") || json.Find("MaxMessage") || json.Find("NetworkCode") || json.Find("NetworkMessage"))
        info.Failure = AdditionalInfoFailurePayload{
            .MaxCode = int32_t(NumberMember(json, "MaxCode")),
            .MaxMessage = TextMember(json, "MaxMessage"),
            .NetworkCode = int32_t(NumberMember(json, "NetworkCode")),
            .NetworkMessage = TextMember(json, "NetworkMessage"),
        };
    else
        info.Success = AdditionalInfoSuccessPayload{
            .Network = TextMember(json, "Network"),
            .CreativeId = TextMember(json, "CreativeId"),
            .AdReviewCreativeId = TextMember(json, "AdReviewCreativeId"),
            .NetworkPlacement = TextMember(json, "NetworkPlacement"),
            .RevenuePrecision = TextMember(json, "RevenuePrecision"),
            .DspName = TextMember(json, "DspName"),
        };
    return info;
}
}

Json AdditionalInfoPayloadJsonConverter::WriteJson(const AdditionalInfoPayload& info)
{
    Json json = Json::Object();
    json.Set("AdUnit", TextOrNull(info.AdUnit));
    json.Set("WaterfallName", TextOrNull(info.WaterfallName));
    json.Set("TestName", TextOrNull(info.TestName));
    json.Set("CallBackLatency", info.CallBackLatency);
    json.Set("SdkLatency", info.SdkLatency);
    json.Set("WaterfallLatency", info.WaterfallLatency);
    if (const auto& success = info.Success)
    {
        json.Set("Network", TextOrNull(success->Network));
        json.Set("CreativeId", TextOrNull(success->CreativeId));
        json.Set("AdReviewCreativeId", TextOrNull(success->AdReviewCreativeId));
        json.Set("NetworkPlacement", TextOrNull(success->NetworkPlacement));
        json.Set("RevenuePrecision", TextOrNull(success->RevenuePrecision));
        json.Set("DspName", TextOrNull(success->DspName));
    }
    else if (const auto& failure = info.Failure)
    {
        json.Set("MaxCode", failure->MaxCode);
        json.Set("MaxMessage", TextOrNull(failure->MaxMessage));
        json.Set("NetworkCode", failure->NetworkCode);
        json.Set("NetworkMessage", TextOrNull(failure->NetworkMessage));
    }
    return json;
}

std::optional<AdditionalInfoPayload> AdditionalInfoPayloadJsonConverter::ReadJson(const Json& json)
{
    try
    {
        return json.IsObject() ? std::optional(ReadAdditionalInfo(json)) : std::nullopt;
    }
    catch (const FormatError&)
    {
        return {};
    }
}

void AdditionalInfoPayloadJsonConverter::Field(
    Archive& archive, std::string_view name, std::optional<AdditionalInfoPayload>& info)
{
    Json json = info ? WriteJson(*info) : Json();
    archive(name, json);
    if (archive.IsReading())
        info = ReadJson(json);
}
