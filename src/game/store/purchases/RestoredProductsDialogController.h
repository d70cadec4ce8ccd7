#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/goods/GoodsMap.h"

class GoodsTilesView;
class IPurchisingViewAnimatorInfo;
class PromotionPurchisingViewAnimator;

// Shows the goods of earlier purchases that have only arrived now. They are credited already: the button lets them fly.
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
