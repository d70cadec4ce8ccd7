#pragma once

#include "base/objects/Object.h"
#include "game/store/offers/GiftType.h"

#include <optional>
#include <string>

class GameElements;
class MyDtTime;
class ShopGiftPlayerSettings;
class SoftLaunchController;
class StoreGiftsRemoteConfig;
struct RewardChestConfig;

// The gift that the shop has for each weekday of UTC.
class ShopGifts : public Object
{
public:
    ShopGifts(
        const StoreGiftsRemoteConfig& config, const GameElements& elements, const SoftLaunchController& gates,
        ShopGiftPlayerSettings& settings, const MyDtTime& time)
        : _config(config),
          _elements(elements),
          _gates(gates),
          _settings(settings),
          _time(time)
    {
    }

    bool IsUnlocked() const;
    bool IsIntroduced() const;
    bool IsCollectedToday() const;
    // Whether that offer is today's gift, and has a chest.
    bool IsTodaysGift(const std::string& offerId) const;

    // Both find nothing for an offer that is no gift.
    std::optional<GiftType> TypeOf(const std::string& offerId) const;
    const RewardChestConfig* ChestOf(const std::string& offerId) const;

    void MarkCollected();

private:
    int Weekday() const;

    const StoreGiftsRemoteConfig& _config;
    const GameElements& _elements;
    const SoftLaunchController& _gates;
    ShopGiftPlayerSettings& _settings;
    const MyDtTime& _time;
};
