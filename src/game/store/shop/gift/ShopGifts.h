#pragma once

#include "base/objects/Object.h"
#include "game/store/offers/GiftType.h"

#include <optional>
#include <string>

class GameElementsUnlockRemoteConfig;
class MyDtTime;
class PlayerSettings;
class ShopGiftPlayerSettings;
class SoftLaunchController;
class StoreGiftsRemoteConfig;
struct RewardChestConfig;

// The gift that the shop has for each weekday of UTC. Only the weekday of the last one is remembered.
class ShopGifts : public Object
{
public:
    ShopGifts(
        const StoreGiftsRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlocking,
        const SoftLaunchController& gates, const PlayerSettings& player, ShopGiftPlayerSettings& settings,
        const MyDtTime& time)
        : _config(config),
          _unlocking(unlocking),
          _gates(gates),
          _player(player),
          _settings(settings),
          _time(time)
    {
    }

    bool IsUnlocked() const;
    bool IsIntroduced() const;
    bool IsCollectedToday() const;
    // Whether that offer is today's gift, and has a chest.
    bool IsTodays(const std::string& offerId) const;

    // Both find nothing for an offer that is no gift.
    std::optional<GiftType> TypeOf(const std::string& offerId) const;
    const RewardChestConfig* ChestOf(const std::string& offerId) const;

    void MarkCollected();

private:
    int Weekday() const;

    const StoreGiftsRemoteConfig& _config;
    const GameElementsUnlockRemoteConfig& _unlocking;
    const SoftLaunchController& _gates;
    const PlayerSettings& _player;
    ShopGiftPlayerSettings& _settings;
    const MyDtTime& _time;
};
