#pragma once

#include <string>
#include <vector>

// The ids under which the header-bidding network knows the game and its ad slots. An empty id switches its slot off.
struct AmazonConfiguration
{
    std::string AppId;
    std::string BannerSlotId;
    std::string BannerTabletSlotId;
    std::string InterstitialSlotId;
    std::string InterstitialVideoSlotId;
    std::string RewardedVideoSlotId;

    static bool IsEmpty(const std::string& slotId) { return slotId.empty(); }

    std::vector<std::string> EnumerateSlots() const
    {
        return {BannerSlotId, BannerTabletSlotId, InterstitialSlotId, InterstitialVideoSlotId, RewardedVideoSlotId};
    }

    std::vector<std::string> GetActiveSlots() const
    {
        std::vector<std::string> slots = EnumerateSlots();
        std::erase_if(slots, IsEmpty);
        return slots;
    }
};

// The names of the local parameters that hand the answer to a pre-bid to the mediation service.
namespace AmazonConsts
{
constexpr const char* AdResponseKey = "amazon_ad_response";
constexpr const char* AdErrorKey = "amazon_ad_error";
}
