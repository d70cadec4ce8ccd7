#include "game/notifications/gift/OpenAppByNotificationDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/notifications/gift/LocalNotificationsSpriteConfig.h"
#include "game/notifications/NotificationsPlayerSettings.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/DialogPanel.h"

namespace
{
constexpr const char* GiftCountTemplate = "×{0}";
// If no amount is shown below the picture, the picture moves down into the free space.
constexpr float GiftTopAboveAmount = 196;
constexpr float GiftTopAlone = 250;
}

OpenAppByNotificationDialogController& OpenAppByNotificationDialogController::Build(Node& parent)
{
    using Self = OpenAppByNotificationDialogController;
    auto& dialog = AddDialog<Self>(
        parent, {.Title = "Notification.Gift.Dialog.Title",
                 .Height = 1024,
                 .ClosesOnBackgroundClick = false,
                 .HasClose = false});
    dialog.SetSounds(AudioName::DialogPositive, AudioName::DialogOut);
    Node& panel = dialog.Panel();
    dialog._title = panel.Find<DialogPanel>()->Title();
    AddImage(panel, Place::Top({600, 560}, 120), "glyphs/glow", Colors::Glow);
    AddImage(panel, Place::Box(188, 280, 64, 64), "icons/star").GetNode().SetRotation(14);
    AddImage(panel, Place::Box(696, 316, 52, 52), "icons/star").GetNode().SetRotation(-14);
    dialog._content = AddImage(panel, Place::Top({340, 340}, GiftTopAboveAmount), "icons/gift");

    dialog._itemPane = panel.AddNode("Item", Place::Top({400, 104}, 548));
    dialog._itemIcon = AddImage(*dialog._itemPane, Place::Box(56, 6, 92, 92), "icons/coin");
    dialog._itemCount =
        AddLabel(*dialog._itemPane, Place::Box(168, 0, 300, 104), Style::RewardTitle, "", Colors::Ink, AlignX::Left);
    dialog._itemCount->GetNode().SetName("Amount");
    dialog._message =
        AddParagraph(panel, Place::Top({776, 128}, 668), "Notification.Gift.Dialog.Message", Colors::InkSoft);

    AddButton(panel, Place::Bottom({680, 152}, 56), Kelp, "Notification.Gift.Dialog.Button", {.Name = "CollectButton"})
        .OnClick.Add(&dialog, &Self::OnGetButtonClick);

    HideableCoinsCountView& coins = AddHideableCoinsCountView(dialog.GetNode(), 184);
    HideableInventoryButtonView& bag = AddHideableInventoryButton(dialog.GetNode(), 184);
    dialog._singleAnimator = dialog._content->GetNode().Add<SingleNotificationRewardDeliverAnimator>(coins, bag);
    dialog._chestAnimator = dialog._content->GetNode().Add<ChestNotificationRewardDeliverAnimator>();
    return dialog;
}

void OpenAppByNotificationDialogController::OnSetup()
{
    _rewardConfig = {};
    _isTaken = _isDelivered = false;
}

void OpenAppByNotificationDialogController::Setup(
    Phrase title, Phrase message, const std::string& iconName, std::string notificationId,
    NotificationRewardConfig rewardConfig)
{
    _notificationId = std::move(notificationId);
    _rewardConfig = std::move(rewardConfig);
    UpdateView(std::move(title), std::move(message), iconName);
    _analytics->TrackNotificationDialogShown(_notificationId);
}

void OpenAppByNotificationDialogController::UpdateView(Phrase title, Phrase message, const std::string& iconName)
{
    const bool isSingle = _rewardConfig.Type == OpenByNotificationAnimatorType::Single;
    const auto& [kind, count] = *_rewardConfig.Container.begin();
    SetText(*_title, std::move(title));
    SetText(*_message, std::move(message));
    _content->SetPicture(LocalNotificationsSpriteConfig::GetContentImageSprite(iconName));
    _content->GetNode().SetPlace(Place::Top({340, 340}, isSingle ? GiftTopAboveAmount : GiftTopAlone));
    _itemPane->SetActive(isSingle);
    _itemIcon->SetPicture(LocalNotificationsSpriteConfig::GetItemSprite(kind));
    SetText(*_itemCount, Format(GiftCountTemplate, count));
}

void OpenAppByNotificationDialogController::OnGetButtonClick()
{
    if (std::exchange(_isTaken, true))
        return;
    _settings->RemoveUncollectedGift(_notificationId);
    const Callback<> onComplete(this, &OpenAppByNotificationDialogController::OnDelivered);
    if (_rewardConfig.Type == OpenByNotificationAnimatorType::Chest)
        _chestAnimator->AnimateDeliverProcess(_notificationId, _rewardConfig, onComplete);
    else
    {
        _inventoryController->DeliverShopGoods(
            _rewardConfig.Container,
            BiAnalyticsHelper::BuildIncomeParameters(
                "notification." + _notificationId, CurrencySourceType::Core, CurrencyMonetizationType::Free));
        _singleAnimator->AnimateDeliverProcess(_notificationId, _rewardConfig, onComplete);
    }
    _analytics->TrackNotificationRewardGet(_notificationId);
}

void OpenAppByNotificationDialogController::OnDelivered()
{
    _isDelivered = true;
    CloseDialog();
}
