#include "game/store/shop/ShopButtonController.h"

#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/shop/StoreDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"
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
