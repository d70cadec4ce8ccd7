#include "game/play/panel/GameScreenShopButtonController.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "game/store/shop/StoreDialogController.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/player/coins/CoinCountView.h"

bool ShopGiftLockableElement::IsTutorialShown(UnLockElementType, PlayerSettings&) const
{
    return _gifts->IsFreeGiftShopDialogTutorialShown;
}

bool ShopGiftLockableElement::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (_gifts->IsFreeGiftShopDialogTutorialShown)
        return false;
    _onTutorialConfirm = onTutorialConfirm;
    _tutorial.ShowTutorial({this, &ShopGiftLockableElement::ConfirmTutorial});
    return true;
}

void ShopGiftLockableElement::HideTutorial()
{
    _tutorial.HideTutorial();
}

void ShopGiftLockableElement::ConfirmTutorial()
{
    std::exchange(_onTutorialConfirm, {})(false);
}

void ShopGiftLockableElement::ResetTutorial()
{
    HideTutorial();
    _onTutorialConfirm = {};
}

CoinCountView& GameScreenShopButtonController::Build(Node& parent, const Place& place)
{
    CoinCountView& coins = AddCoinCountView(parent, place, true);
    Node& node = coins.GetNode();
    auto& button = node.Add<GameScreenShopButtonController>();
    GameElementTutorial& pointer = GameElementTutorial::AddBelow(node, 408, "Store.Gift.Pointer");
    Node& gift = button.AddTouchArea().AddNode("ShopGift");
    auto& element = gift.Add<ShopGiftLockableElement>(pointer);
    gift.Add<ElementUnLocker>(UnLockElementType::ShopGift, element, UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnStartLevel, false);
    button._lockableElement = element;
    return coins;
}

void GameScreenShopButtonController::ShowStore()
{
    StoreDialogController& shop = OpenShop().OpenedFrom(_level->GameType(), "upper_panel_on_level");
    if (!_lockableElement->IsTutorialMode())
        return;
    _lockableElement->HideTutorial();
    shop.OnClosed.Add(_lockableElement.Get(), &ShopGiftLockableElement::ConfirmTutorial);
    shop.SetFreeGiftTutorialMode();
}
