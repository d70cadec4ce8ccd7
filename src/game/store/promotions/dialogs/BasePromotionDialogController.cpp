#include "game/store/promotions/dialogs/BasePromotionDialogController.h"

#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/buttons/VideoPayments.h"
#include "game/store/promotions/dialogs/BaseSaleDialogView.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/store/purchases/IPurchaser.h"
#include "kit/player/PlayerSettings.h"

void BasePromotionDialogController::OnSetup()
{
    _purchaser->OnPurchaseCompleteEvent.Add(this, &BasePromotionDialogController::OnPurchaseComplete);
    _purchaser->OnPurchaseFailedEvent.Add(this, &BasePromotionDialogController::OnPurchaseFailed);
    _isPurchasingComplete = false;
    SetStartedOffer(nullptr);
}

void BasePromotionDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    _config = std::move(config);
    _promotionPlacementType = placementType;
    _analytics->TrackOfferScreenOpenEvent(_config->PromotionId(), placementType);
    Find<BaseSaleDialogView>()->UpdateView(*_config);
    // A dialog that mainly sells "no ads" closes if the player gets that in another way meanwhile.
    if (SellsNoAds())
        StayWhile([&player = *_player] { return !player.NoAds(); });
}

void BasePromotionDialogController::OnReset()
{
    Tweens::Kill(this);
    _purchaser->OnPurchaseCompleteEvent.RemoveAll(this);
    _purchaser->OnPurchaseFailedEvent.RemoveAll(this);
    SetStartedOffer(nullptr);
    for (const Offer& offer : std::exchange(_offers, {}))
        offer.Button->OnReset();
    Find<BaseSaleDialogView>()->OnReset();
    _config.reset();
}

void BasePromotionDialogController::AddOffer(
    PurchaseButtonController& button, OfferPtr offer, IPurchisingViewAnimatorInfo* startPoints)
{
    button.Setup(
        offer, {this, &BasePromotionDialogController::OnPurchaseButtonClick},
        {this, &BasePromotionDialogController::OnRewardedButtonClick}, RewardedPlacements::StoreBundleInOffer);
    _offers.push_back({std::move(offer), button, startPoints});
}

// All buttons are disabled while a purchase is in progress.
void BasePromotionDialogController::SetStartedOffer(OfferPtr offer)
{
    _startedPurchasingInfoProxy = std::move(offer);
    SetInteractableButtons(!_startedPurchasingInfoProxy);
    for (const Offer& other : _offers)
        other.Button->SetInteractable(!_startedPurchasingInfoProxy);
}

void BasePromotionDialogController::OnPurchaseButtonClick(const OfferPtr& offer)
{
    const std::string productId = offer->ProductId();
    if (productId.empty())
        return;
    SetStartedOffer(offer);
    _purchaser->PrepareGoods(productId, offer->Goods(), productId, CurrencySourceType::Offer);
    _purchaser->BuySaleItem(productId, true);
}

void BasePromotionDialogController::OnRewardedButtonClick(const OfferPtr& offer, RewardedPlacements placement)
{
    SetStartedOffer(offer);
    Find<RewardedVideoPurchasing>()->Show(
        placement, {this, [offer](BasePromotionDialogController& self) { self.OnRewardedComplete(offer); }},
        {this, &BasePromotionDialogController::OnRewardedHide});
}

void BasePromotionDialogController::OnRewardedComplete(const OfferPtr& offer)
{
    const Json parameters = BiAnalyticsHelper::BuildIncomeParameters(
        BiAnalyticsHelper::RemovePrefix("promotion_" + offer->OfferId()), CurrencySourceType::Offer,
        CurrencyMonetizationType::Rewarded);
    if (!_videos->PayOneVideo(*offer, offer->Goods(), parameters))
        return OnPurchaseFailed();
    _promotionsController->OnPromotionSold(offer->OfferId());
    OnPurchaseComplete(offer);
}

void BasePromotionDialogController::OnRewardedHide()
{
    if (_isPurchasingComplete || !IsOpened())
        return;
    SetStartedOffer(nullptr);
    for (const Offer& offer : _offers)
        offer.Button->UpdateState();
}

void BasePromotionDialogController::OnPurchaseComplete(const OfferPtr& offer)
{
    if (_isPurchasingComplete || !_startedPurchasingInfoProxy || !_startedPurchasingInfoProxy->IsEqual(*offer))
        return OnPurchaseFailed();
    _analytics->TrackOfferUsedEvent(_config->PromotionId(), _promotionPlacementType, true);
    _isPurchasingComplete = true;
    OnOfferSold();
    DoOnPurchaseSuccess();
}

void BasePromotionDialogController::OnPurchaseFailed()
{
    if (_isPurchasingComplete || !_config || !IsOpened())
        return;
    _analytics->TrackOfferUsedEvent(_config->PromotionId(), _promotionPlacementType, false);
    SetStartedOffer(nullptr);
}

void BasePromotionDialogController::DoOnPurchaseSuccess()
{
    const Offer& sold = *std::ranges::find(_offers, _startedPurchasingInfoProxy, &Offer::Info);
    if (!sold.StartPoints)
        return FinalizePurchasing();
    // The count of videos has just started over, and the button must not show that.
    sold.Button->SetUpdateStateLocked(true);
    Find<IPurchisingViewAnimator>()
        ->Play(*sold.StartPoints, sold.Info->Goods(), {this, &BasePromotionDialogController::FinalizePurchasing})
        .SetTag(this);
}

void BasePromotionDialogController::FinalizePurchasing()
{
    _startedPurchasingInfoProxy.reset();
    CloseDialog();
}

void BasePromotionDialogController::OnCloseButtonClicked()
{
    if (!IsCancelable())
        return;
    if (_config)
    {
        _analytics->TrackOfferScreenCloseEvent(_config->PromotionId(), _promotionPlacementType);
        ResetRewardedPaymentCounter();
    }
    CloseDialog();
}

void BasePromotionDialogController::ResetRewardedPaymentCounter()
{
    for (const std::string& offerId : _promotionsController->GetOfferIds(_config->PromotionId()))
        _player->StoreRewardedShowCount(offerId) = 0;
}

void BasePromotionDialogController::CloseDialogByManager(Callback<> onComplete)
{
    if (_config && !_isPurchasingComplete)
        _promotionsController->OnPromotionRefused(_config->PromotionId());
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}
