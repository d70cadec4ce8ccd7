#include "game/rewards/moneybox/dialogs/MoneyBoxDialogPurchaser.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogAnimator.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogView.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPlayerSettings.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/offers/StoreBundleViewConfigProvider.h"
#include "game/store/purchases/IPurchaser.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/time/timers/RealTimeTimerController.h"

#include <string>

MoneyBoxDialogPurchaser::MoneyBoxDialogPurchaser(PurchaseButtonController& button) : _purchaseButton(button) {}

MoneyBoxDialogController& MoneyBoxDialogPurchaser::Dialog() const
{
    return *Find<MoneyBoxDialogController>();
}

void MoneyBoxDialogPurchaser::Setup()
{
    const MoneyBoxInfo& info = _controller->Info();
    if (info.BundleConfig)
        _purchaseButton->Setup(
            info.BundleConfig, {this, &MoneyBoxDialogPurchaser::OnBuyButtonClick},
            {this, &MoneyBoxDialogPurchaser::OnRewardedButtonClick});
    _isPurchasingStarted = _isPurchaseComplete = false;

    _timer = info.TimerController;
    if (_timer)
        _timer->OnTimerEnd.Add(this, &MoneyBoxDialogPurchaser::OnTimerEnd);
    _purchaser->OnPurchaseCompleteEvent.Add(this, &MoneyBoxDialogPurchaser::OnPurchaseComplete);
    _purchaser->OnPurchaseFailedEvent.Add(this, &MoneyBoxDialogPurchaser::OnPurchaseFailed);
    Dialog().ExternalSetInteractableButtons(true);
}

void MoneyBoxDialogPurchaser::Reset()
{
    if (_timer)
        _timer->OnTimerEnd.RemoveAll(this);
    _purchaser->OnPurchaseCompleteEvent.RemoveAll(this);
    _purchaser->OnPurchaseFailedEvent.RemoveAll(this);
    _purchaseButton->OnReset();
}

bool MoneyBoxDialogPurchaser::TryStartPurchasing()
{
    if (_isPurchasingStarted || !_controller->Info().IsCanTakeMoney())
        return false;
    _offeredCoins = _controller->Info().StoredCoins;
    _isPurchasingStarted = true;
    _purchaseButton->SetInteractable(false);
    return true;
}

void MoneyBoxDialogPurchaser::EndPurchasing()
{
    _isPurchasingStarted = false;
    if (!_isPurchaseComplete)
        Dialog().ExternalSetInteractableButtons(true);
}

void MoneyBoxDialogPurchaser::OnBuyButtonClick(const OfferPtr& offer)
{
    if (!TryStartPurchasing())
        return;
    const std::string productId = offer->ProductId();
    _purchaser->PrepareGoods(productId, offer->Goods(), productId, CurrencySourceType::PiggyBank);
    _purchaser->BuyItem(productId, productId);
}

void MoneyBoxDialogPurchaser::OnRewardedButtonClick(const OfferPtr& offer, RewardedPlacements placement)
{
    if (!TryStartPurchasing())
        return;
    Find<RewardedVideoPurchasing>()->Show(
        placement, {this, [offer](MoneyBoxDialogPurchaser& self) { self.OnRewardedComplete(offer); }},
        {this, &MoneyBoxDialogPurchaser::EndPurchasing});
}

// The last video credits the coins at once; only the animation comes later.
void MoneyBoxDialogPurchaser::OnRewardedComplete(const OfferPtr& offer)
{
    const PaymentConfig& payment = *offer->TryGetPaymentConfig(PaymentConfigType::Rewarded);
    _player->StoreRewardedShowCount(offer->OfferId()) += 1;
    _purchaseButton->Find<IPurchasingButtonAnimator>()->PlayPurchaseCompleteAnimation();
    if (_player->StoreRewardedShowCount(offer->OfferId()) < payment.PriceRewardedVideo)
        return;

    _player->TryChangeCoinsCount(
        _offeredCoins, BiAnalyticsHelper::BuildIncomeParameters(
                           payment.ConsoleId, CurrencySourceType::PiggyBank, CurrencyMonetizationType::Rewarded));
    OnPurchaseComplete(offer);
}

void MoneyBoxDialogPurchaser::OnPurchaseComplete(const OfferPtr& offer)
{
    if (offer->Type() != StoreProductType::MoneyBox)
        return;
    _player->StoreRewardedShowCount(offer->OfferId()) = 0;
    _isPurchaseComplete = true;
    _isPurchasingStarted = false;
    _controller->OpenMoneyBox();

    _sounds->PlaySound(AudioName::DialogMoneyBoxOut);
    Find<MoneyBoxDialogAnimator>()->PlayCompleteAnimation(_offeredCoins);
}

// The dialog stays open while the box's timer is running, because the player may want to try again.
void MoneyBoxDialogPurchaser::OnPurchaseFailed()
{
    if (_isPurchaseComplete)
        return;
    EndPurchasing();
    if (!_timer || !_timer->IsUpdateTimer())
        Dialog().ExternalCloseDialog();
}

void MoneyBoxDialogPurchaser::OnTimerEnd()
{
    if (Dialog().IsOpened() && !_isPurchasingStarted && !_settings->IsPayForMoneyBox)
        Find<MoneyBoxDialogAnimator>()->PlayResetAnimation();
}
