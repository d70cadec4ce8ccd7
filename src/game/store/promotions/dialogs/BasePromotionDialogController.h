#pragma once

#include "game/advertising/AdPlacements.h"
#include "game/placements/DialogPlacementType.h"
#include "game/store/promotions/PromotionProviders.h"
#include "kit/dialogs/BaseDialogController.h"
#include "services/store/StoreFailureReason.h"

class AppAnalytics;
class IPurchaser;
class IPurchisingViewAnimatorInfo;
class PlayerSettings;
class PromotionsDialogPlacementController;
class PurchaseButtonController;
class VideoPayments;

// The dialog of a promotion: it sells its offers for money or for videos, celebrates a purchase and closes. Closing it
// in any other way counts as a refusal. Its node has a BaseSaleDialogView and a RewardedVideoPurchasing.
class BasePromotionDialogController : public BaseDialogController
{
public:
    virtual void Setup(PromotionPtr config, DialogPlacementType placementType);

    // False from the tap on a buy button until the purchase and its animation are over.
    bool IsCancelable() const override { return !_startedPurchasingInfoProxy; }
    void OnSetup() override;
    void OnReset() override;

protected:
    // Lets the button sell the offer until the dialog closes. If startPoints is null, no goods fly, and a purchase
    // closes the dialog immediately.
    void AddOffer(PurchaseButtonController& button, OfferPtr offer, IPurchisingViewAnimatorInfo* startPoints);

    // Called when an offer has been paid for and its goods are credited.
    virtual void OnOfferSold() {}
    virtual bool SellsNoAds() const { return false; }
    // Videos that were watched for its offers are lost when the player closes the dialog by its button.
    virtual void ResetRewardedPaymentCounter();

    void OnCloseButtonClicked() override;
    void CloseDialogByManager(Callback<> onComplete) override;

    const IPromotionDialogViewConfigProvider& Config() const { return *_config; }
    PlayerSettings& Player() const { return *_player; }

private:
    struct Offer
    {
        OfferPtr Info;
        Ref<PurchaseButtonController> Button;
        Ref<IPurchisingViewAnimatorInfo> StartPoints;
    };

    void SetStartedOffer(OfferPtr offer);
    void OnPurchaseButtonClick(const OfferPtr& offer);
    void OnRewardedButtonClick(const OfferPtr& offer, RewardedPlacements placement);
    void OnRewardedComplete(const OfferPtr& offer);
    void OnRewardedHide();
    void OnPurchaseComplete(const OfferPtr& offer);
    void OnPurchaseFailed();
    void DoOnPurchaseSuccess();
    void FinalizePurchasing();

    Service<PromotionsDialogPlacementController> _promotionsController;
    Service<IPurchaser> _purchaser;
    Service<VideoPayments> _videos;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    PromotionPtr _config;
    DialogPlacementType _promotionPlacementType = DialogPlacementType::None;
    std::vector<Offer> _offers;
    OfferPtr _startedPurchasingInfoProxy;
    bool _isPurchasingComplete = false;
};
