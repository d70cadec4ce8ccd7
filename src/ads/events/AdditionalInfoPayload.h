#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Archive;
class Json;

// What is known of an ad that has come.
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

// What the mediation service, and the network behind it, said instead.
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
    // From the request to the answer; as the service measured it; of its waterfall.
    int64_t CallBackLatency = 0;
    int64_t SdkLatency = 0;
    int64_t WaterfallLatency = 0;
    // One of them at most.
    std::optional<AdditionalInfoSuccessPayload> Success;
    std::optional<AdditionalInfoFailurePayload> Failure;

    bool operator==(const AdditionalInfoPayload&) const = default;
};

// In JSON all of it is one flat object, with null for an absent text.
namespace AdditionalInfoPayloadJsonConverter
{
Json WriteJson(const AdditionalInfoPayload& info);
// A failure when any of its keys is there, else a success; nothing for null and for whatever cannot be read.
std::optional<AdditionalInfoPayload> ReadJson(const Json& json);
// For the Fields of a record.
void Field(Archive& archive, std::string_view name, std::optional<AdditionalInfoPayload>& info);
}
