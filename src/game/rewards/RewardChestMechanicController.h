#pragma once

#include "base/events/Event.h"
#include "base/geometry/Geometry.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "game/rewards/chests/RewardChestConfig.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/player/PlayerSettings.h"

// Gives the player what is in a chest and lets its coins fly to a counter.
class RewardScreenController : public Object
{
public:
    // Without a counter it only pays.
    RewardScreenController(PlayerSettings& player, HideableCoinsCountView* coins) : _player(player), _coins(coins) {}

    void Setup(const RewardChestConfig& chest) { _chest = chest; }
    // The chest stands at a world position.
    void ShowScreen(
        Vec2 startRewardPosition, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType,
        bool isOpenInstant, Callback<> onComplete);

    Event<> OnHide;

private:
    // Answers how many.
    int DeliverCoins(CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);
    void ShowCoins(Vec2 startPosition, int count, Callback<> onComplete);
    Task<> HideLater(Callback<> onComplete);

    PlayerSettings& _player;
    Ref<HideableCoinsCountView> _coins;
    RewardChestConfig _chest;
};

// The row of chests that returns after its last one, which holds a bonus for a purchase.
class RewardChestMechanicController : public Object
{
public:
    RewardChestMechanicController(PlayerSettings& player, HideableCoinsCountView* coins) : _screen(player, coins) {}

    bool IsRewardChestInSequenceMain() const { return true; }
    bool IsCurrentChestBonus() const { return false; }
    // Prepares the screen for this chest and moves on in the row. Show it afterwards.
    RewardScreenController& GetRewardScreenInSequence(
        const RewardChestConfig& chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement);

private:
    RewardScreenController _screen;
};
