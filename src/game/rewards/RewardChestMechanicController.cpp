#include "game/rewards/RewardChestMechanicController.h"

#include "engine/frame/Wait.h"
#include "game/analytics/BiAnalyticsHelper.h"

void RewardScreenController::ShowScreen(
    Vec2, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType, bool, Callback<> onComplete)
{
    DeliverCoins(sourceType, monetizationType);
    HideLater(std::move(onComplete));
}

void RewardScreenController::DeliverCoins(CurrencySourceType sourceType, CurrencyMonetizationType monetizationType)
{
    const Json parameters =
        BiAnalyticsHelper::BuildIncomeParameters("reward_chest_" + _chest.ChestId, sourceType, monetizationType);
    for (const RewardSlot& slot : _chest.Reward)
    {
        const std::vector<int>* amounts = slot.Goods.Find(ContainerItemType::Coins);
        if (slot.Type == RewardSlotType::Main && amounts && !amounts->empty())
            _player.TryChangeCoinsCount(amounts->front(), parameters);
    }
}

Task<> RewardScreenController::HideLater(Callback<> onComplete)
{
    co_await Wait::NextFrame();
    onComplete();
    OnHide();
}

RewardScreenController& RewardChestMechanicController::GetRewardScreenInSequence(
    const RewardChestConfig& chest, CurrencySourceType, RewardedPlacements)
{
    _screen.Setup(chest);
    return _screen;
}
