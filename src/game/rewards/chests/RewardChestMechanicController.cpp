#include "game/rewards/chests/RewardChestMechanicController.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/player/PlayerSettings.h"

RewardChestMechanicController& RewardChestMechanicController::Build(Node& parent)
{
    Node& node = parent.AddNode("RewardScreens");
    node.SetLayer(Layer::Reward);
    return node.Add<RewardChestMechanicController>();
}

const RewardChestMechanicConfig& RewardChestMechanicController::Config() const
{
    return _config->GetConfigData();
}

bool RewardChestMechanicController::IsCurrentChestBonus() const
{
    return _settings->RewardSequenceIndex() + 1 == Config().SequenceLength;
}

bool RewardChestMechanicController::IsRewardChestInSequenceMain() const
{
    return _settings->RewardSequenceIndex() + 1 < Config().SequenceLength;
}

void RewardChestMechanicController::IncreaseSequenceIndex()
{
    _settings->SetRewardSequenceIndex(_settings->RewardSequenceIndex() + 1);
}

std::shared_ptr<RewardChestConfigProxy> RewardChestMechanicController::CreateChest(const RewardChestConfig& chest) const
{
    return std::make_shared<RewardChestConfigProxy>(chest, *_helper);
}

void RewardChestMechanicController::DeliverGoods(
    const IRewardProxy& reward, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType)
{
    _inventory->DeliverShopGoods(
        reward.GetShopGoods(RewardSlotType::Main),
        BiAnalyticsHelper::BuildIncomeParameters(reward.Source(), sourceType, monetizationType));
}

void RewardChestMechanicController::FilterChestConfig(IRewardProxy& reward) const
{
    const bool isBeginner = _player->TotalLevelId < Config().AddRewardedShowLevel;
    reward.Filter([isBeginner](const RewardEntry& entry)
                  { return !(isBeginner && entry.IsBonus) && InventoryItemsSpriteConfig::HasSprite(entry.Kind); });
}

RewardScreenController& RewardChestMechanicController::SetupRewardScreen(
    std::shared_ptr<IRewardProxy> chest, bool isInSequence)
{
    auto& screen = _screens->GetFromPool<RewardScreenController>(GetNode());
    FilterChestConfig(*chest);
    const bool isInAppChest = chest->GetBonusType() == GetBonusType::InApp;
    screen.Setup(std::move(chest), isInAppChest, isInSequence);
    if (isInSequence)
        IncreaseSequenceIndex();
    return screen;
}
