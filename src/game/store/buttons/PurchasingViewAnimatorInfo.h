#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"

class PurchaseButtonController;

class IPurchasingButtonAnimator
{
public:
    virtual ~IPurchasingButtonAnimator() = default;

    virtual Sequence PlayPurchaseCompleteAnimation() = 0;
};

// The buy button of its node swells and shows one more watched video.
class PurchasingButtonRewardedAnimator : public Component, public IPurchasingButtonAnimator
{
public:
    Sequence PlayPurchaseCompleteAnimation() override;

private:
    static constexpr float ScaleValue = 1.1f;
    static constexpr float ScaleTime = 0.25f;
};

// Where the goods of an offer start their flight, and what its button does after a video. Each may be null.
class IPurchisingViewAnimatorInfo
{
public:
    virtual ~IPurchisingViewAnimatorInfo() = default;

    virtual Node* CoinsStartTransform() const = 0;
    virtual Node* HintItemsStartTransform() const = 0;
    virtual IPurchasingButtonAnimator* PurchasingButtonAnimator() const { return nullptr; }
};

class PurchasingViewAnimatorInfo : public Component, public IPurchisingViewAnimatorInfo
{
public:
    PurchasingViewAnimatorInfo(Ref<Node> coinsStart, Ref<Node> hintItemsStart)
        : _coinsStart(std::move(coinsStart)),
          _hintItemsStart(std::move(hintItemsStart))
    {
    }

    Node* CoinsStartTransform() const override { return _coinsStart.Get(); }
    Node* HintItemsStartTransform() const override { return _hintItemsStart.Get(); }

private:
    Ref<Node> _coinsStart;
    Ref<Node> _hintItemsStart;
};

class ShopPurchisingViewAnimatorInfo : public PurchasingViewAnimatorInfo
{
public:
    ShopPurchisingViewAnimatorInfo(
        Ref<Node> coinsStart, Ref<Node> hintItemsStart, Ref<IPurchasingButtonAnimator> button)
        : PurchasingViewAnimatorInfo(std::move(coinsStart), std::move(hintItemsStart)),
          _button(std::move(button))
    {
    }

    IPurchasingButtonAnimator* PurchasingButtonAnimator() const override { return _button.Get(); }

private:
    Ref<IPurchasingButtonAnimator> _button;
};

// Shows goods that were bought and credited.
class IPurchisingViewAnimator
{
public:
    virtual ~IPurchisingViewAnimator() = default;

    virtual Sequence Play(const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete) = 0;
};
