#pragma once

#include "base/events/Event.h"
#include "base/geometry/Geometry.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/CurrencySourceType.h"
#include "game/player/PlayerSettings.h"
#include "game/rewards/RewardChestConfig.h"

// Gives the player what is in a chest and shows it.
class RewardScreenController : public Object
{
public:
    explicit RewardScreenController(PlayerSettings& player) : _player(player) {}

    void Setup(const RewardChestConfig& chest) { _chest = chest; }
    void ShowScreen(
        Vec2 startRewardPosition, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType,
        bool isOpenInstant, Callback<> onComplete);

    Event<> OnHide;

private:
    void DeliverCoins(CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);
    Task<> HideLater(Callback<> onComplete);

    PlayerSettings& _player;
    RewardChestConfig _chest;
};

// The row of chests that returns after its last one, which holds a bonus for a purchase.
class RewardChestMechanicController : public Object
{
public:
    explicit RewardChestMechanicController(PlayerSettings& player) : _screen(player) {}

    bool IsRewardChestInSequenceMain() const { return true; }
    bool IsCurrentChestBonus() const { return false; }
    // Prepares the screen for this chest and moves on in the row. Show it afterwards.
    RewardScreenController& GetRewardScreenInSequence(
        const RewardChestConfig& chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement);

private:
    RewardScreenController _screen;
};
