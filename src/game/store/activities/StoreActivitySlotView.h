#pragma once

#include "engine/drawing/text/Label.h"
#include "game/store/buttons/PurchaseButtonView.h"
#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Chip;
class Image;

// One activity slot: its reward, what it costs, and a tick when it is used up.
class StoreActivitySlotView : public PoolableUIElement,
                              public IPurchisingViewAnimatorInfo,
                              public IInteractableStateSwitcherView
{
public:
    static constexpr float Height = 236;

    static StoreActivitySlotView& Build(Node& parent);

    // onActiveButtonClick is for taps on the button, onBlockedButtonClick for taps anywhere on a slot that is used up.
    void Setup(Callback<> onActiveButtonClick, Callback<> onBlockedButtonClick);
    void SetReward(ContainerItemType itemType, int count);
    // Shows the text, or the discount if there is no text. Without either, the sticker is hidden.
    void SetSticker(const std::string& customStickerText, int discount);
    void SetPriceImage(CurrencyMonetizationType monetizationType);
    void SetPriceText(Phrase text);
    Sequence SetComplete(bool isCompleted, bool isAnimated);
    // The slot shrinks away, the callback refills it, and it grows back.
    Sequence PlaySlotReplaceAnimation(Callback<> replace);

    void SwitchInteractable(bool isInteractable) override;
    Node* CoinsStartTransform() const override;
    Node* HintItemsStartTransform() const override;

    void OnInitialize() override;
    void OnReset() override;

private:
    void OnButtonClick();
    void OnTileClick();
    void ShowCompleted();

    Ref<Node> _tile;
    Ref<Image> _rewardImage;
    Ref<Label> _countText;
    Ref<Button> _button;
    Ref<Node> _done;
    Ref<Chip> _sticker;
    Callback<> _onActiveButtonClick;
    Callback<> _onBlockedButtonClick;
    bool _isCoins = false;
    bool _hasSticker = false;
    bool _isCompleted = false;
};
