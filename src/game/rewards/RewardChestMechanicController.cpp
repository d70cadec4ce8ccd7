#include "game/rewards/RewardChestMechanicController.h"

#include "engine/frame/Wait.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"

#include <algorithm>

void RewardScreenController::ShowScreen(
    Vec2 startRewardPosition, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType, bool,
    Callback<> onComplete)
{
    const int coins = DeliverCoins(sourceType, monetizationType);
    if (_coins && coins > 0)
        ShowCoins(startRewardPosition, coins, std::move(onComplete));
    else
        HideLater(std::move(onComplete));
}

int RewardScreenController::DeliverCoins(CurrencySourceType sourceType, CurrencyMonetizationType monetizationType)
{
    const Json parameters =
        BiAnalyticsHelper::BuildIncomeParameters("reward_chest_" + _chest.ChestId, sourceType, monetizationType);
    int count = 0;
    for (const RewardSlot& slot : _chest.Reward)
    {
        const std::vector<int>* amounts = slot.Goods.Find(ContainerItemType::Coins);
        if (slot.Type != RewardSlotType::Main || !amounts || amounts->empty())
            continue;
        if (_player.TryChangeCoinsCount(amounts->front(), parameters))
            count += amounts->front();
    }
    return count;
}

void RewardScreenController::ShowCoins(Vec2 startPosition, int count, Callback<> onComplete)
{
    constexpr int coinsPerParticle = 5;
    constexpr int maxParticles = 10;
    const int particles = std::clamp(count / coinsPerParticle, 1, maxParticles);
    Sequence flight;
    flight.Append(_coins->Show())
        .Join(_coins->CollectCoins(startPosition, {0.4f, 0.3f}, count, particles))
        // Also when it is broken off: somebody waits for the end.
        .OnKill(std::move(onComplete))
        .OnKill(this, [](RewardScreenController& self) { self.OnHide(); });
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
