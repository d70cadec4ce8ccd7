#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/goods/GoodsMap.h"

class GoodsTilesView;
class IPurchisingViewAnimatorInfo;
class PromotionPurchisingViewAnimator;

// Tells of purchases that have come late. The player has the goods already: the button only lets them fly.
class RestoredProductsDialogController : public BaseDialogController
{
public:
    static RestoredProductsDialogController& Build(Node& parent);

    void Setup(GoodsMap goods);

    bool IsCancelable() const override { return !_isButtonPressed; }
    void OnInitialize() override;
    void OnReset() override;

private:
    void OnGetButton();
    void OnCollected();

    Ref<Button> _getButton;
    Ref<GoodsTilesView> _view;
    Ref<IPurchisingViewAnimatorInfo> _startPoints;
    Ref<PromotionPurchisingViewAnimator> _animator;
    GoodsMap _items;
    bool _isButtonPressed = false;
};
