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

// A dialog of this class with its view, for AddOfferColumn to fill. Its panel is called Promotion.
template <class T, class View>
T& AddPromotionDialog(Node& parent)
{
    T& dialog = AddDialog<T>(parent, {.ClosesOnBackgroundClick = false});
    dialog.Panel().SetName("Promotion");
    dialog.GetNode().template Add<View>();
    dialog.GetNode().template Add<RewardedVideoPurchasing>(DialogNotificationScreen::DialogScreen);
    return dialog;
}

// The line below a button that is paid with videos. After the first one it may warn that closing loses them.
class PromotionDialogFooterInfoView : public Component, public IRewardedPurchasingStateListener
{
public:
    explicit PromotionDialogFooterInfoView(bool losesVideos) : _losesVideos(losesVideos) {}

    void Setup(int maxValue) override;
    void OnRewardedPurchasingStateChanged(int currentValue, int maxValue) override;

private:
    const bool _losesVideos;
};

// The end of the dialog of a single offer: its old price, its button and that line.
struct PromotionPrice
{
    OldPriceView& OldPrice;
    PurchaseButtonController& Button;
};

PromotionPrice AddPromotionPrice(Node& column, bool losesVideos = true);
