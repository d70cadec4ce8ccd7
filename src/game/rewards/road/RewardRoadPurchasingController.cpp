#include "game/rewards/road/RewardRoadPurchasingController.h"

#include "game/advertising/AdPlacements.h"
#include "game/advertising/AdsController.h"
#include "game/rewards/road/RewardRoadController.h"
#include "game/store/purchases/IPurchaser.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

#include <string>

void RewardRoadPurchasingController::Construct()
{
    _adRewardedHandler.emplace(*_ads, DialogNotificationScreen::DialogScreen);
}

void RewardRoadPurchasingController::Setup(
    Callback<CurrencyMonetizationType> onPurchaseComplete, Callback<> onPurchaseFailed)
{
    _onPurchaseComplete = std::move(onPurchaseComplete);
    _onPurchaseFailed = std::move(onPurchaseFailed);
    _purchaser->OnPurchaseFailedEvent.Add(this, &RewardRoadPurchasingController::OnPurchaseFailed);
}

void RewardRoadPurchasingController::OnReset()
{
    _purchaser->OnPurchaseFailedEvent.RemoveAll(this);
}

void RewardRoadPurchasingController::OnInAppButtonClick(const GoodsMap& items)
{
    const std::string productId = _road->ProductId();
    if (productId.empty())
        return OnPurchaseFailed();
    _purchaser->PrepareGoods(productId, items, RewardRoadController::AnalyticsSource, CurrencySourceType::DailyBonus);
    _purchaser->BuyItem(productId, RewardRoadController::AnalyticsSource);
}

bool RewardRoadPurchasingController::OnRewardedButtonClick()
{
    _isRewardedShowComplete = false;
    return _adRewardedHandler->Show(
        RewardedPlacements::RewardRoad, {this, &RewardRoadPurchasingController::OnRewardedShowComplete},
        {this, &RewardRoadPurchasingController::OnRewardedHide});
}

void RewardRoadPurchasingController::OnRewardedShowComplete()
{
    _isRewardedShowComplete = true;
    _onPurchaseComplete(CurrencyMonetizationType::Rewarded);
}

void RewardRoadPurchasingController::OnRewardedHide()
{
    if (!_isRewardedShowComplete)
        OnPurchaseFailed();
}

void RewardRoadPurchasingController::OnUpdate(float seconds)
{
    constexpr float interval = 1;
    if ((_timer += seconds) < interval)
        return;
    _timer = 0;
    IsRewardedVideoAvailableEvent(_ads->CanShow(RewardedPlacements::RewardRoad));
}
