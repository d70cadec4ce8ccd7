#include "game/rewards/screen/RewardChestPurchasingController.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/purchases/IPurchaser.h"

void RewardChestPurchasingController::Setup(Deal deal)
{
    _deal = std::move(deal);
    _deal.BuyButton->Setup(
        _deal.Offer, {this, &RewardChestPurchasingController::OnInAppBuyButtonClick},
        {this, &RewardChestPurchasingController::OnRewardedBuyButtonClick}, _deal.Placement);
    _deal.BuyButton->SetInteractable(true);
    _purchaser->OnPurchaseCompleteEvent.Add(this, &RewardChestPurchasingController::OnPurchaseComplete);
    _purchaser->OnPurchaseFailedEvent.Add(this, &RewardChestPurchasingController::OnEnded);
}

void RewardChestPurchasingController::OnReset()
{
    _purchaser->OnPurchaseCompleteEvent.RemoveAll(this);
    _purchaser->OnPurchaseFailedEvent.RemoveAll(this);
    if (_deal.BuyButton)
        _deal.BuyButton->OnReset();
    _deal = {};
    OnPurchasingFinish();
}

// Must run before the store or a video is asked, because a refusal may come during that call.
void RewardChestPurchasingController::Begin()
{
    _deal.BuyButton->SetInteractable(false);
    if (_deal.IsConfirmation)
        _analytics->TrackRewardChestConfirmWindowRewardedGetClickEvent(false, _deal.Chest->ChestId());
    else
        _analytics->TrackRewardChestRewardedGetClickEvent(false, _deal.Chest->ChestId());
    OnPurchasingStart();
}

void RewardChestPurchasingController::OnInAppBuyButtonClick(const OfferPtr& offer)
{
    Begin();
    const std::string productId = offer->ProductId();
    if (productId.empty())
        Dbg::LogException(
            KV_AnalyticsHelperException("purchasingInfo.GetPaymentConfigs()[PaymentConfigType.Current].ConsoleId"));
    try
    {
        _purchaser->PrepareGoods(
            productId, _deal.Chest->GetShopGoods(RewardSlotType::Bonus), _deal.Chest->Source(),
            CurrencySourceType::Core);
        _purchaser->BuyItem(productId, "reward_chest");
    }
    catch (const std::exception& error)
    {
        Dbg::LogException(KV_AnalyticsHelperException("_chestConfig=" + _deal.Chest->ChestId(), error));
        OnEnded();
    }
}

void RewardChestPurchasingController::OnPurchaseComplete(const OfferPtr& offer)
{
    if (!offer->IsEqual(*_deal.Offer))
        return;
    _deal.OnInAppPurchaseComplete();
    OnPurchasingFinish();
    _analytics->TrackRewardChestLevelPackRewardGetEvent(_deal.Chest->ChestId());
}

void RewardChestPurchasingController::OnRewardedBuyButtonClick(const OfferPtr&, RewardedPlacements placement)
{
    Begin();
    const auto onReward = [chest = _deal.Chest, sourceType = _deal.SourceType](RewardChestPurchasingController& self)
    { self.OnRewardedShowComplete(chest, sourceType); };
    Find<RewardedVideoPurchasing>()->Show(
        placement, {this, onReward}, {this, &RewardChestPurchasingController::OnEnded});
}

// The player gets the bonus even after leaving the chest.
void RewardChestPurchasingController::OnRewardedShowComplete(
    const std::shared_ptr<IRewardProxy>& chest, CurrencySourceType sourceType)
{
    _analytics->TrackRewardChestVideoFinishedEvent(chest->ChestId());
    _inventory->DeliverShopGoods(
        chest->GetShopGoods(RewardSlotType::Bonus),
        BiAnalyticsHelper::BuildIncomeParameters(chest->Source(), sourceType, CurrencyMonetizationType::Rewarded));
    if (chest == _deal.Chest)
    {
        _deal.OnRewardedPurchaseComplete();
        OnPurchasingFinish();
    }
    _analytics->TrackRewardChestLevelPackRewardGetEvent(chest->ChestId());
}

void RewardChestPurchasingController::OnEnded()
{
    if (_deal.BuyButton)
        _deal.BuyButton->SetInteractable(true);
    OnPurchasingFinish();
}
