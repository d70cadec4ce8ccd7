#include "game/store/shop/ShopPurchases.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/buttons/ShopPurchasingViewAnimator.h"
#include "game/store/buttons/VideoPayments.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/purchases/IPurchaser.h"
#include "game/store/shop/ShopList.h"

void ShopPurchases::OnSetup()
{
    _purchaser->OnPurchaseCompleteEvent.Add(this, &ShopPurchases::OnPurchaseComplete);
    _purchaser->OnPurchaseFailedEvent.Add(this, &ShopPurchases::OnPurchaseOver);
}

void ShopPurchases::OnReset()
{
    _purchaser->OnPurchaseCompleteEvent.RemoveAll(this);
    _purchaser->OnPurchaseFailedEvent.RemoveAll(this);
    _purchase.reset();
    _animation.Kill();
}

ShopPurchasingViewAnimator& ShopPurchases::Animator() const
{
    return *Find<ShopPurchasingViewAnimator>();
}

void ShopPurchases::OnBuyItemClick(const OfferPtr& offer, StoreItemController* item)
{
    if (IsLocked())
        return;
    _purchase = {offer, offer->Goods(), *item};
    const std::string productId = offer->ProductId();
    _purchaser->PrepareGoods(productId, offer->Goods(), productId, CurrencySourceType::Shop);
    if (offer->Type() == StoreProductType::Sale)
        _purchaser->BuySaleItem(productId, false);
    else
        _purchaser->BuyItem(productId, "shop");
}

void ShopPurchases::OnRewardedBuyItemClick(
    const OfferPtr& offer, StoreItemController* item, RewardedPlacements placement)
{
    if (IsLocked())
        return;
    const Purchase purchase{offer, offer->Goods(), *item};
    _purchase = purchase;
    Find<RewardedVideoPurchasing>()->Show(
        placement, {this, [purchase](ShopPurchases& self) { self.OnVideoWatched(purchase); }},
        {this, &ShopPurchases::OnPurchaseOver});
}

// Everything is credited now; the button and the goods only show it.
void ShopPurchases::OnVideoWatched(const Purchase& purchase)
{
    const bool isPaid = PayWithVideo(purchase);
    if (isPaid)
        NotifyOfPurchase(purchase);
    if (!purchase.Item)
        return Animator().ShowBalance();
    if (purchase.Offer->Type() == StoreProductType::Rewarded)
        return ShowDelivery(purchase);

    const auto showIfPaid = [purchase, isPaid](ShopPurchases& self) { isPaid ? self.ShowDelivery(purchase) : void(); };
    _animation = purchase.Item->AnimatorInfo().PurchasingButtonAnimator()->PlayPurchaseCompleteAnimation().OnComplete(
        this, showIfPaid);
}

bool ShopPurchases::PayWithVideo(const Purchase& purchase)
{
    const auto parameters = [](const std::string& source)
    {
        return BiAnalyticsHelper::BuildIncomeParameters(
            BiAnalyticsHelper::RemovePrefix(source), CurrencySourceType::Shop, CurrencyMonetizationType::Rewarded);
    };
    const IPurchasingInfoProxy& offer = *purchase.Offer;
    if (offer.Type() != StoreProductType::Rewarded)
        return _videos->PayOneVideo(
            offer, purchase.Goods, parameters(offer.TryGetPaymentConfig(PaymentConfigType::Rewarded)->ConsoleId));
    // Free coins take one video, and count as no purchase.
    _inventory->DeliverShopGoods(purchase.Goods, parameters("coins_shop_rewarded"));
    return true;
}

void ShopPurchases::OnPurchaseComplete(const OfferPtr& offer)
{
    if (!_purchase || !_purchase->Offer->IsEqual(*offer))
        return OnPurchaseOver();
    const Purchase purchase = *std::exchange(_purchase, std::nullopt);
    NotifyOfPurchase(purchase);
    ShowDelivery(purchase);
}

void ShopPurchases::OnPurchaseOver()
{
    _purchase.reset();
}

void ShopPurchases::NotifyOfPurchase(const Purchase& purchase)
{
    if (_list.HasSaleItem())
        _promotions->OnPromotionSold(purchase.Offer->OfferId());
    if (purchase.Offer->Type() == StoreProductType::Sale)
        _sales->OnSold();
    _list.OnPurchaseComplete(purchase.Offer->OfferId());
}

void ShopPurchases::ShowDelivery(const Purchase& purchase)
{
    if (purchase.Item)
        _animation = Animator().Play(purchase.Item->AnimatorInfo(), purchase.Goods, {});
    _list.UpdateStates();
}

// Not while something is being bought: that may be the sale.
void ShopPurchases::HideEndedSale()
{
    if (!IsLocked() && _list.HasSaleItem() && !_sales->HasActiveSale())
        _animation = _list.HideSaleItem();
}
