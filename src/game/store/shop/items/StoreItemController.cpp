#include "game/store/shop/items/StoreItemController.h"

#include "engine/tweens/Tweens.h"
#include "game/store/buttons/PurchaseButtonController.h"

void StoreItemController::AddContent()
{
    _content = GetNode().AddNode("Content");
    GetNode().Add<ShopItemAnimator>(*_content);
}

PurchaseButtonController& StoreItemController::AddBuyButton(
    const Place& place, Node& goods, RewardedPlacements placement)
{
    PurchaseButtonController& button = AddPurchaseButton(*_content, place);
    button.SetRewardPlacement(placement);
    button.SetInteractableStateSwitcher(&_content->Add<StoreItemInteractableStateSwitcherView>());
    auto& buttonAnimator = button.GetNode().Add<PurchasingButtonRewardedAnimator>();
    GetNode().Add<ShopPurchisingViewAnimatorInfo>(goods, goods, &buttonAnimator);
    _purchaseButtonController = button;
    return button;
}

StoreItemController& StoreItemController::Setup(ShopOfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded)
{
    _purchasingInfo = std::move(offer);
    _onPurchaseCallback = std::move(onPurchase);
    _onRewardedCallback = std::move(onRewarded);
    _content->SetName(_purchasingInfo->Type() == StoreProductType::Sale ? "Sale" : _purchasingInfo->OfferId());
    if (StoreItemView* view = View())
    {
        view->OnSetup();
        view->UpdateView(*_purchasingInfo);
    }
    SetupPurchasingButton();
    return *this;
}

void StoreItemController::SetupPurchasingButton()
{
    if (_purchaseButtonController)
        Bind(*_purchaseButtonController);
}

void StoreItemController::Bind(PurchaseButtonController& button)
{
    button.Setup(
        _purchasingInfo,
        {this, [](StoreItemController& self, const OfferPtr& offer) { self._onPurchaseCallback(offer, &self); }},
        {this, [](StoreItemController& self, const OfferPtr& offer, RewardedPlacements placement)
         { self._onRewardedCallback(offer, &self, placement); }});
}

void StoreItemController::HideNoAds()
{
    if (StoreItemView* view = View())
        view->HideNoAds();
}

void StoreItemController::OnReset()
{
    Tweens::Kill(this);
    Animator().OnReset();
    _content->SetTouchable(true);
    if (_purchaseButtonController)
        _purchaseButtonController->OnReset();
    if (StoreItemView* view = View())
        view->OnReset();
}

void ShopItemMultipleButtonsController::AddPurchaseButtonToList(PurchaseButtonController& button)
{
    _purchaseButtons.push_back(button);
}

void ShopItemMultipleButtonsController::SetupPurchasingButton()
{
    for (const auto& button : _purchaseButtons)
        Bind(*button);
}

void ShopItemMultipleButtonsController::OnReset()
{
    StoreItemController::OnReset();
    for (const auto& button : _purchaseButtons)
        button->OnReset();
}
