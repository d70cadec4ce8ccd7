#pragma once

#include "game/store/shop/items/StoreItemController.h"
#include "kit/widgets/panels/Cards.h"

class GoodsTilesView;
class OldPriceView;
class SaleController;
class StickerView;
class TimerView;

// A card with the name, the picture and the goods of a bundle. It makes its row as high as the goods need.
class BundleStoreItemView : public StoreItemView
{
public:
    static Place ButtonPlace() { return Place::BottomRight({264, 104}, 40, 36); }

    // goodsTop is the distance from the upper edge of the card to the goods.
    void LayOut(CardKind kind, float goodsTop);
    Node& Goods() const;

    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
    // Hides the whole row if there was nothing else in the bundle.
    void HideNoAds() override;
    void OnReset() override;

protected:
    Label& Heading() const { return *_heading; }

private:
    void FitHeight();

    Ref<Label> _heading;
    Ref<Image> _bundleItemIcon;
    Ref<StickerView> _sticker;
    Ref<GoodsTilesView> _goods;
    Ref<OldPriceView> _oldPrice;
    float _goodsTop = 0;
};

class BundleStoreItemController : public StoreItemController
{
public:
    static BundleStoreItemController& Build(Node& parent);
};

// The same under the title of the sale, with the time that is left.
class SaleStoreItemView : public BundleStoreItemView
{
public:
    void LayOut();

    void OnCreate() override;
    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;

private:
    Service<SaleController> _sales;
    Ref<TimerView> _timerView;
    Ref<Label> _bundleNameText;
};

class SaleStoreItemController : public StoreItemController
{
public:
    static SaleStoreItemController& Build(Node& parent);

    Sequence OnItemSold() { return Animator().AnimateHide(); }
};
