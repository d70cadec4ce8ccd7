#include "game/notifications/gift/NotificationRewardDeliverAnimators.h"

#include "engine/input/InputController.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "kit/player/coins/HideableCoinsCountView.h"

SingleNotificationRewardDeliverAnimator::SingleNotificationRewardDeliverAnimator(
    HideableCoinsCountView& coins, HideableInventoryButtonView& bag)
    : _coins(coins),
      _bag(bag)
{
}

void SingleNotificationRewardDeliverAnimator::OnEnable()
{
    _coins->Hide(false);
    _bag->Hide(false);
}

void SingleNotificationRewardDeliverAnimator::OnDisable()
{
    _input->Unlock(*this);
}

void SingleNotificationRewardDeliverAnimator::AnimateDeliverProcess(
    const std::string&, const NotificationRewardConfig& reward, Callback<> onComplete)
{
    _input->Lock(*this);
    _onComplete = std::move(onComplete);
    const GoodsFlight flight{
        .CoinsSpread = {0.7f, 0.3f},
        .CoinsPerIcon = 100,
        .MinCoinIcons = 5,
        .ItemsSpread = {0.5f, 0.4f},
        .HasFewItemIcons = true,
        .ItemsDelay = 0.5f,
    };
    // Counter and bag begin to slide in with this call; the goods wait for them.
    constexpr float slideSeconds = 0.3f;
    Sequence()
        .Insert(slideSeconds, FlyGoods(reward.Container, GetNode().WorldCenter(), _coins.Get(), _bag.Get(), flight))
        .OnComplete(this, &SingleNotificationRewardDeliverAnimator::OnCollected);
}

void SingleNotificationRewardDeliverAnimator::OnCollected()
{
    _coins->Hide(true);
    _bag->Hide(true);
    _input->Unlock(*this);
    _onComplete();
}

void ChestNotificationRewardDeliverAnimator::AnimateDeliverProcess(
    const std::string& notificationId, const NotificationRewardConfig& reward, Callback<> onComplete)
{
    RewardEntries goods;
    for (const auto& [kind, amount] : reward.Container)
        goods.push_back({kind, amount});
    const auto chest = std::make_shared<RewardChestConfigProxy>(
        "notification." + notificationId, GetBonusType::RewardedVideo, PaymentConfigs(), PaymentConfigs(), goods);
    auto& screen = _chests->GetRewardScreen<ChestRewardContentScreenView>(
        chest, CurrencySourceType::Core, RewardedPlacements::None);
    screen.OnHide.Add(std::move(onComplete));
    screen.ShowScreen(GetNode().WorldCenter(), CurrencySourceType::Core, CurrencyMonetizationType::Free, true);
}
