#pragma once

#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "game/rewards/screen/RewardScreenController.h"

class InventoryController;
class PlayerSettings;
class RewardChestMechanicRemoteConfig;
class RewardPlayerSettings;
struct RewardChestMechanicConfig;

// The only way to give the player a chest. The chests for levels and extra words also form a row, whose last chest
// sells its bonus.
//
//     auto& screen = chests.GetRewardScreen<ChestRewardContentScreenView>(
//         chests.CreateChest(config), source, placement);
//     screen.OnHide.Add(this, &T::OnChestTaken);
//     screen.ShowScreen(icon.WorldCenter(), source, CurrencyMonetizationType::Free, true);    // credits at once
class RewardChestMechanicController : public Component
{
public:
    // Reward screens are shown below its node.
    static RewardChestMechanicController& Build(Node& parent);

    const RewardChestMechanicConfig& Config() const;

    // Whether the next chest is the last one of the row, or one of those before it.
    bool IsCurrentChestBonus() const;
    bool IsRewardChestInSequenceMain() const;
    void IncreaseSequenceIndex();

    // A chest of a document, with content that is chosen at random here.
    std::shared_ptr<RewardChestConfigProxy> CreateChest(const RewardChestConfig& chest) const;

    // A reward screen with content of class T, ready to be shown. The source and the placement are those of the bonus.
    template <class T>
    RewardScreenController& GetRewardScreen(
        std::shared_ptr<IRewardProxy> chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement)
    {
        RewardScreenController& screen = SetupRewardScreen(std::move(chest), false);
        screen.SetupContent<T>(rewardedPlacement, sourceType);
        return screen;
    }
    // The same for the next chest of the row. Also moves the row forward.
    template <class T>
    RewardScreenController& GetRewardScreenInSequence(
        std::shared_ptr<IRewardProxy> chest, CurrencySourceType sourceType, RewardedPlacements rewardedPlacement)
    {
        RewardScreenController& screen = SetupRewardScreen(std::move(chest), true);
        screen.SetupContent<T>(rewardedPlacement, sourceType);
        return screen;
    }

    // Credits the main goods, but not the bonus.
    void DeliverGoods(
        const IRewardProxy& reward, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);
    // Hides the bonus from beginners, and goods that are no longer in use from everybody.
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
