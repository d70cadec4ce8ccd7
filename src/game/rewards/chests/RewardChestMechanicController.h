#pragma once

#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "game/rewards/screen/RewardScreenController.h"

class InventoryController;
class PlayerSettings;
class RewardChestMechanicRemoteConfig;
class RewardPlayerSettings;
struct RewardChestMechanicConfig;

// The one way to give a chest. It also keeps the row of chests for levels and extra words, whose last one sells its
// bonus.
//
//     auto& screen = chests.GetRewardScreen<ChestRewardContentScreenView>(chests.DrawChest(config), source, placement);
//     screen.OnHide.Add(this, &T::OnChestTaken);
//     screen.ShowScreen(icon.WorldCenter(), source, CurrencyMonetizationType::Free, true);    // pays at once
class RewardChestMechanicController : public Component
{
public:
    // Reward screens are shown below its node.
    static RewardChestMechanicController& Build(Node& parent);

    const RewardChestMechanicConfig& Config() const;

    // The next chest of the row is its last one, or one of those before.
    bool IsCurrentChestBonus() const;
    bool IsRewardChestInSequenceMain() const;
    void IncreaseSequenceIndex();

    // Settles what is in a chest of a document.
    std::shared_ptr<RewardChestConfigProxy> DrawChest(const RewardChestConfig& chest) const;

    // A screen with content of this class, ready to be shown. Source and placement are those of the bonus.
    template <class T>
    RewardScreenController& GetRewardScreen(
        std::shared_ptr<IRewardProxy> chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement)
    {
        RewardScreenController& screen = SetupRewardScreen(std::move(chest), false);
        screen.SetupContent<T>(rewardedPlacement, sourceType);
        return screen;
    }
    // The same for the next chest of the row, which moves on.
    template <class T>
    RewardScreenController& GetRewardScreenInSequence(
        std::shared_ptr<IRewardProxy> chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement)
    {
        RewardScreenController& screen = SetupRewardScreen(std::move(chest), true);
        screen.SetupContent<T>(rewardedPlacement, sourceType);
        return screen;
    }

    // Credits the main half.
    void DeliverGoods(
        const IRewardProxy& reward, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);
    // Beginners are shown no bonus, and nobody is shown retired goods.
    void FilterChestConfig(IRewardProxy& reward) const;

private:
    RewardScreenController& SetupRewardScreen(std::shared_ptr<IRewardProxy> chest, bool isInSequence);

    Service<const RewardChestMechanicRemoteConfig> _config;
    Service<RewardPlayerSettings> _settings;
    Service<PlayerSettings> _player;
    Service<RewardHelper> _helper;
    Service<InventoryController> _inventory;
    Service<ScreensPool> _screens;
};
