#pragma once

#include "engine/nodes/Component.h"
#include "game/advertising/AdPlacements.h"
#include "game/store/offers/IPurchasingInfoProxy.h"

class IPurchaser;
class MoneyBoxController;
class MoneyBoxDialogController;
class MoneyBoxPlayerSettings;
class PlayerSettings;
class PurchaseButtonController;
class RealTimeTimerController;
class SoundManager;

// Sells the money box in its dialog, for money or for videos.
class MoneyBoxDialogPurchaser : public Component
{
public:
    explicit MoneyBoxDialogPurchaser(PurchaseButtonController& button);

    void Setup();
    void Reset();

    // The store or a video has not answered yet.
    bool IsPurchasing() const { return _isPurchasingStarted; }

private:
    bool TryStartPurchasing();
    void EndPurchasing();
    void OnBuyButtonClick(const OfferPtr& offer);
    void OnRewardedButtonClick(const OfferPtr& offer, RewardedPlacements placement);
    void OnRewardedComplete(const OfferPtr& offer);
    void OnPurchaseComplete(const OfferPtr& offer);
    void OnPurchaseFailed();
    void OnTimerEnd();

    MoneyBoxDialogController& Dialog() const;

    Service<IPurchaser> _purchaser;
    Service<MoneyBoxController> _controller;
    Service<const MoneyBoxPlayerSettings> _settings;
    Service<PlayerSettings> _player;
    Service<SoundManager> _sounds;
    Ref<PurchaseButtonController> _purchaseButton;
    Ref<RealTimeTimerController> _timer;
    // The coins that the player saw when tapping the button. The player gets them even if the box expires meanwhile.
    int _offeredCoins = 0;
    bool _isPurchasingStarted = false;
    bool _isPurchaseComplete = false;
};
