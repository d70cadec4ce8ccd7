#pragma once

#include "game/store/promotions/dialogs/BasePromotionDialogController.h"
#include "game/store/promotions/dialogs/BaseSaleDialogView.h"

class GoodsTilesView;

// One picture with a name and a description, and what is sold below them.
class SingleOfferDialogView : public BaseSaleDialogView
{
public:
    // Returns the buy button.
    PurchaseButtonController& LayOut(Node& column, std::string picture);
    Node& Goods() const;

    void UpdateView(const IPromotionDialogViewConfigProvider& config) override;
    void OnReset() override;

private:
    Ref<StickerView> _sticker;
    Ref<Label> _bundleNameText;
    Ref<Label> _multiplierText;
    Ref<Label> _descriptionText;
    Ref<GoodsTilesView> _goods;
    Ref<OldPriceView> _oldPrice;
};

// Sells turns of the lucky helm, and closes as soon as they are bought.
class InstantSpinsPromotionDialogController : public BasePromotionDialogController
{
public:
    static InstantSpinsPromotionDialogController& Build(Node& parent);

    void Setup(PromotionPtr config, DialogPlacementType placementType) override;

private:
    Ref<PurchaseButtonController> _purchaseButtonController;
};

// Sells "no ads" with coins on top.
class UniqueNoAdsBonusPromotionDialogController : public BasePromotionDialogController
{
public:
    static UniqueNoAdsBonusPromotionDialogController& Build(Node& parent);

    void Setup(PromotionPtr config, DialogPlacementType placementType) override;

protected:
    bool SellsNoAds() const override { return true; }

private:
    Ref<PurchaseButtonController> _purchaseButtonController;
    Ref<IPurchisingViewAnimatorInfo> _purchisingViewAnimatorInfo;
};
