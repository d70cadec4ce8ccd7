#include "game/rewards/welcome/WelcomeGiftDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/controls/Buttons.h"

WelcomeGiftDialogController& WelcomeGiftDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<WelcomeGiftDialogController>(
        parent, {.Title = "WelcomeGift.Title", .Height = 1024, .ClosesOnBackgroundClick = false, .HasClose = false});
    dialog.SetSounds(AudioName::DialogPositive, AudioName::DialogOut);

    Node& panel = dialog.Panel();
    AddImage(panel, Place::Top({600, 560}, 120), "glyphs/glow", Colors::Glow);
    AddImage(panel, Place::Box(188, 280, 64, 64), "icons/star").GetNode().SetRotation(14);
    AddImage(panel, Place::Box(684, 280, 64, 64), "icons/star").GetNode().SetRotation(-14);
    AddImage(panel, Place::Box(140, 440, 44, 44), "icons/star").GetNode().SetRotation(8);
    AddImage(panel, Place::Box(752, 440, 44, 44), "icons/star").GetNode().SetRotation(-8);
    dialog._pile = AddImage(panel, Place::Top({340, 340}, 208), "items/coins-4").GetNode();
    dialog._coinsText = AddLabel(panel, Place::Top({776, 104}, 548), Style::RewardTitle);
    dialog._coinsText->GetNode().SetName("Amount");
    AddParagraph(panel, Place::Top({776, 128}, 660), "WelcomeGift.Text", Colors::InkSoft);

    Button& collect =
        AddButton(panel, Place::Bottom({680, 152}, 56), Kelp, "Reward.Collect", {.Name = "CollectButton"});
    dialog.AddCloseButton(collect);

    dialog._counters = AddGoodsCounters(dialog);
    dialog._counters.Bag->GetNode().SetActive(false);
    return dialog;
}

void WelcomeGiftDialogController::OnSetup()
{
    _isAnimationPlayed = false;
    _coins = _config->WelcomeGiftCoins();
    SetText(*_coinsText, Phrase::Number(_coins));
    _analytics->TrackEventWelcomeGiftOpen();
}

void WelcomeGiftDialogController::OnCloseButtonClicked()
{
    if (std::exchange(_isAnimationPlayed, true))
        return;
    _player->TryChangeCoinsCount(
        _coins, BiAnalyticsHelper::BuildIncomeParameters(
                    "welcome_gift", CurrencySourceType::Core, CurrencyMonetizationType::Free));
    _player->IsWelcomeGiftCollected = true;
    _analytics->TrackEventWelcomeGiftGetReward();

    FlyGoods(
        {{ContainerItemType::Coins, _coins}}, _pile->WorldCenter(), _counters.Coins.Get(), nullptr,
        GoodsFlight::Purchase())
        .OnComplete(this, &WelcomeGiftDialogController::OnCoinsCollected);
}

void WelcomeGiftDialogController::OnCoinsCollected()
{
    _isAnimationPlayed = false;
    CloseDialog();
}
