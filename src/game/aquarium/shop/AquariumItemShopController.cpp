#include "game/aquarium/shop/AquariumItemShopController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/counters/AquariumDataViews.h"
#include "game/aquarium/progress/AquariumProgressAnimator.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/shop/AquariumShopDialogController.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/aquarium/tank/BaseAquariumObjectView.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/sound/SoundManager.h"
#include "kit/time/MyDtTime.h"
#include "kit/widgets/controls/Buttons.h"

#include <string>

AquariumItemShopController& AquariumItemShopController::Build(
    Node& parent, AquariumViewController& viewController, AquariumProgressAnimator& animator, Callback<> onPlay)
{
    Button& button = AddButton(
        parent, Place::Bottom({480, 136}, 252), Coral, "Aquarium.Decorate",
        {.Name = "DecorateButton", .Picture = "icons/basket"});
    Node& root = button.GetNode();
    auto& shop = root.Add<AquariumItemShopController>();
    shop._progressAnimator = animator;
    shop._onPlay = std::move(onPlay);
    shop._itemShopNotification = AquariumShopNotificationView::Build(root).GetNode();

    Node& hint = root.AddNode("FirstBuyHint");
    Node& hand = AddTutorialCursor(hint, Place::Center({}, {284, -36})).GetNode();
    hand.SetRotation(60);
    hint.Add<FirstBuyAquariumTutorial>(hand);
    shop._firstBuyHint = hint;

    button.OnClick.Add(&shop, &AquariumItemShopController::OnAquariumShopClick);
    viewController.OnAquariumShow.Add(&shop, &AquariumItemShopController::Setup);
    return shop;
}

void AquariumItemShopController::Construct()
{
    _settings->OnUpdateView.Add(this, &AquariumItemShopController::UpdateButtonState);
}

void AquariumItemShopController::Setup(AquariumView* view)
{
    _aquariumView = view;
    UpdateButtonState();
}

// A full aquarium needs no shop.
void AquariumItemShopController::UpdateButtonState()
{
    if (!_aquariumView)
        return;
    _itemShopNotification->SetActive(_aquariumView->CountAvailableShopItems() > 0);
    // The tab's badge always counts for the aquarium that is being filled, even while the player looks at an earlier
    // one.
    _tabBadge->AddNotification("", std::to_string(_settings->AquariumAvailableItemsTotalCount));
    GetNode().SetActive(!_aquariumView->IsCompleted());
}

void AquariumItemShopController::OnAquariumShopClick()
{
    _firstBuyHint->SetActive(false);
    auto& dialog = _dialogs->ShowDialog<AquariumShopDialogController>();
    dialog.SetupDialog(*_aquariumView, {this, &AquariumItemShopController::OnShopItemBought}, _onPlay);
    dialog.OnClosed.Add(_firstBuyHint.Get(), [](Node& hint) { hint.SetActive(true); });
    _analytics->TrackAquariumClickItemsStoreEvent();
}

// When this returns, the item is paid for and belongs to the player.
void AquariumItemShopController::OnShopItemBought(const Ref<BaseAquariumObjectView>& item)
{
    // While the shop was closing, the aquarium may have been rebuilt, or the language may have changed, and with it the
    // shells.
    if (!item || item->ItemInfo().Cost > _settings->ShellsCount)
        return;
    _progressAnimator->PlayItemUnlockAnimation(*_aquariumView, *item);
    ApplyPurchase(item->ItemInfo());
    _sounds->PlaySound(AudioName::AquariumDecoration);
    _analytics->TrackAquariumsItemBoughtEvent(_aquariumView->Id, item->ItemInfo().ItemId);
    _analytics->TrackAquariumsStarsCollectedEvent();
}

void AquariumItemShopController::ApplyPurchase(const AquariumItemInfo& item)
{
    _settings->IsAquariumBuyTutorialShown = true;
    _settings->SetShellsCount(_settings->ShellsCount - item.Cost);
    _settings->SetLastItemBuyDate(_time->Now());
    UpdateButtonState();
}
