#pragma once

#include "game/store/promotions/dialogs/BasePromotionDialogController.h"
#include "game/store/promotions/dialogs/BaseSaleDialogView.h"
#include "kit/widgets/pools/UIElementsPool.h"

// One offer of "no ads" with a bonus, as a row.
class NoAdsAndBonusBundlePane : public PoolableUIElement
{
public:
    static NoAdsAndBonusBundlePane& Build(Node& parent);

    // A single row shows "no ads" and a plus before its bonus. If there are several, each is minimized to its bonus.
    void InitializeView(const IPurchasingInfoProxy& offer, bool isMinimizedView);
    PurchaseButtonController& PurchaseButton() const { return *_purchaseButton; }

private:
    Service<LocalizationUtils> _texts;
    Ref<Node> _noAdsAndPlus;
    Ref<Node> _bonus;
    Ref<Image> _bundleImage;
    Ref<Label> _titleText;
    Ref<Label> _coinsText;
    Ref<StickerView> _sticker;
    Ref<PurchaseButtonController> _purchaseButton;
};

class NoAdsAndBonusPromotionDialogView : public BaseSaleDialogView
{
public:
    void LayOut(Node& column);

    void UpdateView(const IPromotionDialogViewConfigProvider& config) override;

private:
    Ref<Label> _bundleNameText;
};

// Sells "no ads" and lets the player choose the bonus.
class NoAdsAndBonusPromotionDialogController : public BasePromotionDialogController
{
public:
    static NoAdsAndBonusPromotionDialogController& Build(Node& parent);

    void Setup(PromotionPtr config, DialogPlacementType placementType) override;
    void OnReset() override;

protected:
    bool SellsNoAds() const override { return true; }

private:
    Service<UIElementsPool> _uiElementsPool;
    Ref<Node> _bundlesContainer;
    std::vector<Ref<NoAdsAndBonusBundlePane>> _bundles;
};
