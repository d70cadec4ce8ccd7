#include "game/store/shop/StoreDialogController.h"

#include "engine/frame/Wait.h"
#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/placements/DialogsQueueController.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/screens/router/GameRouterController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/buttons/ShopPurchasingViewAnimator.h"
#include "game/store/shop/gift/GiftStoreItemController.h"
#include "game/store/shop/gift/ShopFreeGiftTutorial.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "game/store/shop/ShopList.h"
#include "game/store/shop/ShopPurchases.h"
#include "game/store/shop/ShopScenery.h"
#include "game/store/shop/StoreDialogs.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/toasts/NotificationDialog.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

StoreDialogController& StoreDialogController::Build(Node& parent)
{
    auto& dialog = AddScreenDialog<StoreDialogController>(parent);
    dialog.SetSounds(AudioName::DialogStore, AudioName::DialogOut);
    Node& root = dialog.GetNode();
    Node& shop = dialog.Panel();
    shop.SetName("Shop");

    AddShopBackground(shop);
    Node& body = shop.AddNode("Body");
    body.Add<SafeAreaFitter>();
    dialog._list = ShopList::Build(body, Place::Fill(0, ShopHeaderHeight), ShopAwningHeight + 14);
    dialog._gradientPane = AddImage(shop, Place::BottomRow(72), "scenes/fade", Colors::ShopWaves[1]).GetNode();

    Node& header = AddShopHeader(shop);
    Node& corner = header.AddNode("Corner", Place::TopRight({0, 112}, 40, 64));
    corner.Add<HorizontalGroup>(LineSettings{.Spacing = 24, .FitsWidth = true});
    InventoryButtonView& bag = AddInventoryButton(corner, Place::Center({112, 112}), ButtonPlace::StoreDialog);
    CoinCountView& coins = AddCoinCountView(corner, Place::Center({}));
    Button& close = AddIconButton(corner, Place::Center({112, 112}), "glyphs/close", Colors::CoralDeep);
    close.GetNode().SetName("CloseButton");
    dialog.AddCloseButton(close);
    dialog._freeGiftTutorial = ShopFreeGiftTutorial::Build(shop);

    root.Add<RewardedVideoPurchasing>(DialogNotificationScreen::StoreScreen);
    root.Add<ShopPurchasingViewAnimator>(&coins, &bag);
    dialog._purchases = root.Add<ShopPurchases>(*dialog._list);
    dialog._list->SetPurchases(*dialog._purchases);
    return dialog;
}

StoreDialogController& StoreDialogController::OpenedFrom(
    GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements)
{
    _analytics->TrackStoreOpen(gameType, biAnalyticsPlacement, biWithElements);
    return *this;
}

void StoreDialogController::SetFreeGiftTutorialMode()
{
    _list->IsFreeGiftTutorialMode = true;
}

void StoreDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _list->MaximizeButton().OnClick.Add(this, &StoreDialogController::OnShopMaximizeClick);
}

void StoreDialogController::OnSetup()
{
    _list->IsFreeGiftTutorialMode = false;
    _gradientPane->SetActive(false);
    _storeDialogs->SetupDialogs();
    _purchases->OnSetup();
    _sessions->OnDateChanged.Add(this, &StoreDialogController::OnDateChanged);
    FillShopDelay(BeginFilling());
}

void StoreDialogController::OnDialogAnimationComplete()
{
    if (IsOpened())
        SetScreenBehindVisible(false);
}

void StoreDialogController::CloseDialogByManager(Callback<> onComplete)
{
    SetScreenBehindVisible(true);
    BaseDialogController::CloseDialogByManager(
        {this, [onComplete](StoreDialogController& self)
         {
             onComplete();
             self._queue->ShowNextDialog(DialogsPlacement::ShopClosed);
         }});
}

void StoreDialogController::OnReset()
{
    _filling.Cancel();
    _listMovement.Kill();
    _sessions->OnDateChanged.RemoveAll(this);
    _purchases->OnReset();
    _freeGiftTutorial->Hide().Complete();
    _list->ClearElements();
    SetScreenBehindVisible(true);
}

void StoreDialogController::SetScreenBehindVisible(bool isVisible)
{
    if (std::exchange(_isScreenBehindHidden, !isVisible) == isVisible)
        _router->SetCurrentRouterElementVisible(isVisible);
}

CancelToken StoreDialogController::BeginFilling()
{
    _filling.Cancel();
    _listMovement.Kill();
    _filling = CancelSource();
    return _filling.Token();
}

Task<> StoreDialogController::FillShopDelay(CancelToken token)
{
    const InputController::Hold lock(*_input, "StoreDialogController");
    co_await Wait::Seconds(0.1, token);
    const bool isMinimized = _config->StoreShowMinimized();
    const Sequence appearing = isMinimized ? _list->ShowMinimized() : _list->ShowMaximized();
    _isSaleItemCreated = _list->HasSaleItem();
    _gradientPane->SetActive(!isMinimized || _isSaleItemCreated);
    co_await Play(appearing, token);
    ShowDialogTutorial();
}

Task<> StoreDialogController::OnShopMaximizeClick()
{
    const CancelToken token = BeginFilling();
    _analytics->TrackShopMaximizeButtonClick(_isSaleItemCreated);
    co_await ClearList(token);
    _gradientPane->SetActive(true);
    co_await Play(_list->ShowMaximized(), token);
    ShowDialogTutorial();
}

Task<> StoreDialogController::OnDateChanged(int days, int daysUtc)
{
    if (days <= 0 && daysUtc <= 0)
        co_return;
    // If a purchase is in progress, its row must still be there when the player returns from paying.
    co_await Wait::Until([this] { return !_purchases->IsLocked(); }, InUseToken());
    const CancelToken token = BeginFilling();
    co_await ClearList(token);
    co_await FillShopDelay(token);
}

Task<> StoreDialogController::ClearList(CancelToken token)
{
    const InputController::Hold lock(*_input, "StoreDialogController");
    _freeGiftTutorial->Hide().Complete();
    co_await Play(_list->AnimateClearAll(), token);
    _list->ClearElements();
}

Task<> StoreDialogController::Play(Sequence movement, CancelToken token)
{
    _listMovement = movement;
    return movement.Wait(token);
}

void StoreDialogController::ShowDialogTutorial()
{
    GiftStoreItemController* gift = _list->GiftItem();
    if (!gift || !_list->IsFreeGiftTutorialMode || _gifts->IsFreeGiftShopDialogTutorialShown)
        return;
    _freeGiftTutorial->Show(*gift);
    _player->IsGameElementTutorialShown(EnumName(UnLockElementType::ShopGift)) = true;
}
