#include "ads/events/AdPayloads.h"
#include "base/json/Records.h"

#include <gtest/gtest.h>

TEST(AdPayloadsTest, AdditionalInfoIsReadBackAsSuccessOrFailure)
{
    AdditionalInfoPayload success{.AdUnit = "u", .WaterfallName = "w", .SdkLatency = 2};
    AdditionalInfoPayload failure = success;
    success.Success = AdditionalInfoSuccessPayload{.Network = "House"};
    failure.Failure = AdditionalInfoFailurePayload{.MaxCode = 204};
    for (const AdditionalInfoPayload& info : {success, failure})
    {
        AdLoadedPayload payload;
        payload.AdditionalInfo = info;
        EXPECT_EQ(ReadRecord<AdLoadedPayload>(WriteRecord(payload)).AdditionalInfo, info);
    }

    const auto read = [](const std::string& info)
    { return ReadRecord<AdLoadedPayload>("{\"AdditionalInfo\":" + info + "}").AdditionalInfo; };
    EXPECT_TRUE(read(R"({"NetworkMessage":null})").value().Failure);
    for (const char* unreadable : {"null", "[]", R"({"SdkLatency":"soon"})", R"({"AdUnit":{}})"})
        EXPECT_FALSE(read(unreadable)) << unreadable;
}
