#include "game/hints/offers/NoMoneyDialogs.h"

#include "engine/layout/SafeArea.h"
#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/hints/offers/HintOfferLayout.h"
#include "game/hints/offers/NoMoneyHintBehaviourRemoteConfig.h"
#include "kit/goods/ItemType.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr const char* NoMoneySource = "no_money_dialog";
constexpr int NoMoneyCoinsPerIcon = 10;

RewardVideoButton& AddNoMoneyVideoButton(Node& panel)
{
    RewardVideoButton& button = AddVideoButton(
        panel, HintOfferLayout::ButtonPlace(), "Reward.Bonus.Watch", RewardedPlacements::RewardedNoCoinsDialog,
        DialogNotificationScreen::DialogScreen, {.Name = "VideoButton"});
    return button;
}
}

NoMoneyToCoinsDialogController& NoMoneyToCoinsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<NoMoneyToCoinsDialogController>(
        parent, {.Title = "Hint.NoMoney.Title", .Height = HintOfferLayout::Height});
    dialog._coinsCountText =
        HintOfferLayout::AddGift(dialog.Panel(), "items/coins-2", "", "Hint.NoMoney.Coins.Text").Amount;
    dialog._rewardedButton = AddNoMoneyVideoButton(dialog.Panel());
    dialog._rewardedButton->OnComplete.Add(&dialog, &NoMoneyToCoinsDialogController::OnRewardedComplete);

    // This counter covers the one of the level. It has the same plus sign, but takes no taps.
    Node& header = dialog.Panel().Parent()->AddNode("Counters");
    header.Add<SafeAreaFitter>();
    dialog._coinCountView = AddCoinCountView(header, Place::TopRight({}, 40, 80), true);
    dialog._coinCountView->GetNode().SetTouchable(false);
    return dialog;
}

void NoMoneyToCoinsDialogController::OnSetup()
{
    BaseDialogController::OnSetup();
    _coinsCount = _config->GetConfigData().CoinsCount;
    SetText(*_coinsCountText, Format("+{0}", _coinsCount));
    _rewardedButton->GetNode().SetTouchable(true);
}

void NoMoneyToCoinsDialogController::OnRewardedComplete()
{
    _player->TryChangeCoinsCount(
        _coinsCount, BiAnalyticsHelper::BuildIncomeParameters(
                         NoMoneySource, CurrencySourceType::Core, CurrencyMonetizationType::Rewarded));
    _analytics->TrackNoCoinsDialogRVFinishedEvent("coins");
    if (!IsOpened())
        return _coinCountView->Validate();

    _rewardedButton->GetNode().SetTouchable(false);
    const auto close = [use = Generation()](NoMoneyToCoinsDialogController& self)
    {
        if (self.Generation() == use)
            self.CloseDialog();
    };
    _coinCountView->CollectCoins(
        _coinsCountText->GetNode().WorldCenter(), {0.5f, 0.2f}, _coinsCount,
        std::max(_coinsCount / NoMoneyCoinsPerIcon, 1), {this, close});
}

NoMoneyToRewardedDialogController& NoMoneyToRewardedDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<NoMoneyToRewardedDialogController>(
        parent, {.Title = "Hint.NoMoney.Title", .Height = HintOfferLayout::Height});
    HintOfferLayout::AddGift(dialog.Panel(), "icons/hint-seahorse", "Common.Free", "Hint.NoMoney.Hint.Text");
    AddNoMoneyVideoButton(dialog.Panel())
        .OnComplete.Add(&dialog, &NoMoneyToRewardedDialogController::OnRewardedComplete);
    return dialog;
}

void NoMoneyToRewardedDialogController::OnRewardedComplete()
{
    _onPaid();
    _bi->SendBiAnalyticsCurrencyEventsForRVHint(NoMoneySource, ItemType::Hint1);
    _analytics->TrackNoCoinsDialogRVFinishedEvent("hint");
    if (!IsOpened())
        return _action();
    OnClosed.Add(this, [action = _action](NoMoneyToRewardedDialogController&) { action(); });
    CloseDialog();
}
