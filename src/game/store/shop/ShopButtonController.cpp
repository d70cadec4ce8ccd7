#include "game/store/shop/ShopButtonController.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/shop/StoreDialogController.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/PressLook.h"
#include "kit/widgets/progress/Counter.h"

CoinCountView& ShopButtonController::Build(Node& parent, const Place& place)
{
    CoinCountView& coins = AddCoinCountView(parent, place, true);
    auto& button = coins.GetNode().Add<ShopButtonController>();
    Node& face = button.AddTouchArea();
    button._badgeImage = AddBadge(face, "%").GetNode().Parent();
    button._badgeImage->SetPosition({20, 32});
    button._freeTextPanel = AddChip(face, Place::BottomRight({}, 0, -44), ChipKind::Violet, "Common.Free").GetNode();
    button._freeTextPanel->SetName("Free");
    return coins;
}

Node& ShopButtonController::AddTouchArea()
{
    Button& plus = *Find<Counter>()->Plus();
    plus.GetNode().SetTouchable(false);
    Node& node = GetNode().AddNode("ShopButton");
    node.Add<Button>().OnClick.Add(this, [](ShopButtonController& self) { self.ShowStore(); });
    node.Add<PressLook>(plus.GetNode());
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return node;
}

void ShopButtonController::Construct(
    DialogsManager& dialogs, SaleController& sales, StoreActivitiesController& activities)
{
    _dialogs = &dialogs;
    _sales = &sales;
    _activities = &activities;
}

void ShopButtonController::OnEnable()
{
    if (!_freeTextPanel)
        return;
    _activities->OnDataSet.Add(this, &ShopButtonController::UpdateFreePanelState);
    UpdateFreePanelState();
}

void ShopButtonController::OnDisable()
{
    _activities->OnDataSet.RemoveAll(this);
}

void ShopButtonController::OnUpdate(float)
{
    if (_badgeImage)
        _badgeImage->SetActive(_sales->HasActiveSale());
}

void ShopButtonController::UpdateFreePanelState()
{
    _freeTextPanel->SetActive(_activities->IsUnlocked() && _activities->Slots()->HasNotCompletedFreeSlot());
}

StoreDialogController& ShopButtonController::OpenShop()
{
    return _dialogs->ShowDialog<StoreDialogController>();
}

void ShopButtonController::ShowStore()
{
    OpenShop().OpenedFrom(GameType::None, "main_menu", _sales->HasActiveSale() ? "has_offer" : "");
}

bool ShopGiftLockableElement::IsTutorialShown(UnLockElementType, PlayerSettings& player) const
{
    return player.IsFreeGiftShopDialogTutorialShown;
}

bool ShopGiftLockableElement::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (_player->IsFreeGiftShopDialogTutorialShown)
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
