#pragma once

#include "game/advertising/AdPlacements.h"
#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "game/store/shop/items/ShopItemAnimator.h"
#include "game/store/shop/items/StoreItemView.h"
#include "kit/widgets/pools/UIElementsPool.h"

class PurchaseButtonController;

// A row of the shop: it connects an offer with its view and its buy button, and tells the shop about taps. Its node
// keeps the space in the list. Everything visible is below Content, which is named after the offer, or "Sale" for a
// sale.
class StoreItemController : public PoolableUIElement
{
public:
    using OnPurchase = Callback<OfferPtr, StoreItemController*>;
    using OnRewarded = Callback<OfferPtr, StoreItemController*, RewardedPlacements>;

    static constexpr float Width = 1000;

    // Either callback may be empty.
    StoreItemController& Setup(ShopOfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded);

    const ShopOfferPtr& Offer() const { return _purchasingInfo; }
    Node& Content() const { return *_content; }
    // Null for a row that fills itself.
    StoreItemView* View() const { return _content->Find<StoreItemView>(); }
    ShopItemAnimator& Animator() const { return *Find<ShopItemAnimator>(); }
    const IPurchisingViewAnimatorInfo& AnimatorInfo() const { return *Find<IPurchisingViewAnimatorInfo>(); }

    virtual void UpdateState() {}
    // The player has "no ads" now.
    virtual void HideNoAds();
    // Called on every row for every purchase in the shop.
    virtual void OnPurchaseComplete(const std::string& /*offerId*/) {}

    void ReturnToPool() { Pool().ReturnToPool(*this); }
    void OnReset() override;

protected:
    // An item of this class with its content and its animator.
    template <class T>
    static T& AddItem(Node& parent, Vec2 size)
    {
        T& item = parent.AddNode(std::string(TypeName<T>()), Place::Center(size)).template Add<T>();
        item.AddContent();
        return item;
    }

    // The same with the usual row and its buy button.
    template <class T, class View>
    static T& AddRowItem(Node& parent, RewardedPlacements placement = RewardedPlacements::StoreBundleInShop)
    {
        T& item = AddItem<T>(parent, {Width, StoreRowView::Height});
        View& view = item.Content().template Add<View>();
        view.LayOut();
        item.AddBuyButton(StoreRowView::ButtonPlace(), view.Icon().GetNode(), placement);
        return item;
    }

    // Bought goods fly from the node goods.
    PurchaseButtonController& AddBuyButton(const Place& place, Node& goods, RewardedPlacements placement);
    virtual void SetupPurchasingButton();
    void Bind(PurchaseButtonController& button);

private:
    void AddContent();

    Ref<Node> _content;
    Ref<PurchaseButtonController> _purchaseButtonController;
    ShopOfferPtr _purchasingInfo;
    OnPurchase _onPurchaseCallback;
    OnRewarded _onRewardedCallback;
};

// An item whose offer has several buttons. Whoever lays it out adds an IPurchisingViewAnimatorInfo to its node.
class ShopItemMultipleButtonsController : public StoreItemController
{
public:
    void OnReset() override;

protected:
    void AddPurchaseButtonToList(PurchaseButtonController& button);
    void SetupPurchasingButton() override;

private:
    std::vector<Ref<PurchaseButtonController>> _purchaseButtons;
};
