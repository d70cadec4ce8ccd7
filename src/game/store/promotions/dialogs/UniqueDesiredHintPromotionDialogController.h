#pragma once

#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "game/store/promotions/dialogs/BasePromotionDialogController.h"
#include "game/store/promotions/dialogs/BaseSaleDialogView.h"

// One of the helpers to choose from, on a tile with its buy button.
class UniqueDesiredHintPromotionElementView : public Component
{
public:
    static UniqueDesiredHintPromotionElementView& Build(Node& parent);

    // Shows the first kind of goods whose amount is not 0.
    void UpdateElement(const GoodsMap& goods);
    PurchaseButtonController& PurchaseButton() const { return *_button; }

private:
    Ref<Image> _icon;
    Ref<Label> _countText;
    Ref<PurchaseButtonController> _button;
};

class UniqueDesiredHintPromotionDialogView : public BaseSaleDialogView
{
public:
    using Elements = std::vector<Ref<UniqueDesiredHintPromotionElementView>>;

    void LayOut(Node& column);
    // The places for the first offers. Any further offers are not shown.
    const Elements& GetElements() const { return _elements; }

    void UpdateView(const IPromotionDialogViewConfigProvider& config) override;

private:
    Ref<StickerView> _sticker;
    Ref<Label> _descriptionText;
    Elements _elements;
};

// Lets the player choose between packs of helpers.
class UniqueDesiredHintPromotionDialogController : public BasePromotionDialogController
{
public:
    static UniqueDesiredHintPromotionDialogController& Build(Node& parent);

    void Setup(PromotionPtr config, DialogPlacementType placementType) override;
};
