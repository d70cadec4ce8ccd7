#pragma once

#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/goods/OfferColumn.h"
#include "game/store/promotions/PromotionProviders.h"
#include "kit/dialogs/AddDialog.h"

class OldPriceView;

// Fills the dialog of a promotion from its record; this base writes the title.
class BaseSaleDialogView : public Component
{
public:
    virtual void UpdateView(const IPromotionDialogViewConfigProvider& config);
    virtual void SetNoAdsActive(bool /*isActive*/) {}
    virtual void OnReset() {}

protected:
    const LocalizationUtils& Texts() const { return *_texts; }

private:
    Service<LocalizationUtils> _texts;
};

// Adds a dialog of class T with its view. The panel is called Promotion; AddOfferColumn adds its contents.
template <class T, class View>
T& AddPromotionDialog(Node& parent)
{
    T& dialog = AddDialog<T>(parent, {.ClosesOnBackgroundClick = false});
    dialog.Panel().SetName("Promotion");
    dialog.GetNode().template Add<View>();
    dialog.GetNode().template Add<RewardedVideoPurchasing>(DialogNotificationScreen::DialogScreen);
    return dialog;
}

// The line below the button of an offer that costs videos. After the first video it can warn that closing loses them.
class PromotionDialogFooterInfoView : public Component, public IRewardedPurchasingStateListener
{
public:
    explicit PromotionDialogFooterInfoView(bool losesVideos) : _losesVideos(losesVideos) {}

    void Setup(int maxValue) override;
    void OnRewardedPurchasingStateChanged(int currentValue, int maxValue) override;

private:
    const bool _losesVideos;
};

// The lower part of a dialog with a single offer: the old price, the buy button and the line below it.
struct PromotionPrice
{
    OldPriceView& OldPrice;
    PurchaseButtonController& Button;
};

PromotionPrice AddPromotionPrice(Node& column, bool losesVideos = true);
