#pragma once

#include "game/store/promotions/dialogs/BasePromotionDialogController.h"
#include "game/store/promotions/dialogs/BaseSaleDialogView.h"

class GoodsTilesView;
class SaleController;
class TimerView;

// A bundle with its picture, its goods and its old price.
class SaleDialogView : public BaseSaleDialogView
{
public:
    // Adds everything above the price.
    void LayOut(Node& column);
    void SetOldPrice(OldPriceView& oldPrice);
    // Runs with every tap on the buy button, beside the purchase.
    void SetBuyAction(Callback<> action);

    Node& HeaderRibbon() const { return *_headerRibbon; }
    Node& Goods() const;

    void UpdateView(const IPromotionDialogViewConfigProvider& config) override;
    void SetNoAdsActive(bool isActive) override;
    void OnReset() override;

private:
    Ref<Node> _headerRibbon;
    Ref<Image> _bundleItemIcon;
    Ref<StickerView> _sticker;
    Ref<Label> _bundleNameText;
    Ref<GoodsTilesView> _goods;
    Ref<OldPriceView> _oldPrice;
};

// Sells one bundle.
class BaseSaleDialogController : public BasePromotionDialogController
{
public:
    void Setup(PromotionPtr config, DialogPlacementType placementType) override;

protected:
    // Adds the price and the buy button below everything that is already in the column.
    void LayOutPrice(Node& column, bool losesVideos);

private:
    Ref<PurchaseButtonController> _purchaseButtonController;
    Ref<IPurchisingViewAnimatorInfo> _purchaseViewAnimatorInfo;
};

class InstantSaleDialogController : public BaseSaleDialogController
{
public:
    static InstantSaleDialogController& Build(Node& parent);
};

// Starts a sale and shows its remaining time. It closes when the sale is over, unless the player is paying right then.
class CommonSaleDialogController : public BaseSaleDialogController
{
public:
    static CommonSaleDialogController& Build(Node& parent);

    void Setup(PromotionPtr config, DialogPlacementType placementType) override;
    void OnInitialize() override;

protected:
    void OnOfferSold() override;
    // Nothing to reset: videos that were already watched count until the sale ends.
    void ResetRewardedPaymentCounter() override {}

private:
    Service<SaleController> _saleController;
    Ref<TimerView> _timerView;
};
