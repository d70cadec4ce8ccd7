#pragma once

#include <string>
#include <vector>

// Where the header-bidding network knows the game and its places for ads. An empty slot is switched off.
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

// The local parameters under which the mediation gets the answer to a pre-bid.
namespace AmazonConsts
{
constexpr const char* AdResponseKey = "amazon_ad_response";
constexpr const char* AdErrorKey = "amazon_ad_error";
}
