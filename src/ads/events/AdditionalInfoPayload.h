#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Archive;
class Json;

// Details of an ad that was loaded.
struct AdditionalInfoSuccessPayload
{
    std::string Network;
    std::string CreativeId;
    std::string AdReviewCreativeId;
    std::string NetworkPlacement;
    std::string RevenuePrecision;
    std::string DspName;

    bool operator==(const AdditionalInfoSuccessPayload&) const = default;
};

// The errors of the mediation service and of the network behind it.
struct AdditionalInfoFailurePayload
{
    int32_t MaxCode = 0;
    std::string MaxMessage;
    int32_t NetworkCode = 0;
    std::string NetworkMessage;

    bool operator==(const AdditionalInfoFailurePayload&) const = default;
};

// The service's details of one load or show. Latencies are whole seconds; an absent text is empty.
struct AdditionalInfoPayload
{
    std::string AdUnit;
    std::string WaterfallName;
    std::string TestName;
    // The time from our request to the callback, the time that the service measured, and that of its waterfall.
    int64_t CallBackLatency = 0;
    int64_t SdkLatency = 0;
    int64_t WaterfallLatency = 0;
    // At most one of these two is set.
    std::optional<AdditionalInfoSuccessPayload> Success;
    std::optional<AdditionalInfoFailurePayload> Failure;

    bool operator==(const AdditionalInfoPayload&) const = default;
};

// In JSON the whole record is one flat object, with null for a missing text.
namespace AdditionalInfoPayloadJsonConverter
{
Json WriteJson(const AdditionalInfoPayload& info);
// Sets Failure if any key of a failure is there, otherwise Success. Returns nothing for null or damaged JSON.
std::optional<AdditionalInfoPayload> ReadJson(const Json& json);
// For use in the Fields of a record.
void Field(Archive& archive, std::string_view name, std::optional<AdditionalInfoPayload>& info);
}
