#include "game/store/buttons/PurchaseButtonController.h"

#include "game/store/offers/EconomySettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/AudioName.h"

PurchaseButtonController& AddPurchaseButton(Node& parent, const Place& place, const ButtonOptions& options)
{
    ButtonOptions looks = options;
    looks.Name = "BuyButton";
    looks.Picture = "glyphs/video";
    looks.Sound = options.Sound.value_or(AudioName::ButtonBuy);
    Node& node = AddButton(parent, place, Coral, "", looks).GetNode();

    auto& view = node.Add<PurchaseButtonView>();
    auto& switcher = node.Add<PurchaseButtonStateSwitcher>();
    auto& controller = node.Add<PurchaseButtonController>();
    controller.SetPurchaseButtonView(&view);
    controller.AddComponentStateSwitcher(&view);
    controller.SetInteractableStateSwitcher(&switcher);
    return controller;
}

void PurchaseButtonController::OnCreate()
{
    Find<Button>()->OnClick.Add(this, &PurchaseButtonController::OnButtonClick);
    _economy->OnPricesUpdetedEvent.Add(this, &PurchaseButtonController::UpdatePrice);
}

void PurchaseButtonController::Setup(OfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded)
{
    _purchasingInfo = std::move(offer);
    _purchasingBehaviour = MakeBehaviour(std::move(onPurchase), std::move(onRewarded));
    _timer = 0;

    const bool isRewarded = _purchasingInfo->IsPaymentMethodRewarded();
    _panes.SwitchMode(isRewarded);
    for (const auto& switcher : _switchers)
        switcher->SwitchMode(isRewarded);
    if (isRewarded)
        for (const auto& listener : _listeners)
            listener->Setup(_purchasingInfo->PriceInVideos());
    if (_interactableSwitcher)
        _interactableSwitcher->OnSetupStateSwitcher();

    _isUpdateLocked = false;
    UpdateState();
}

void PurchaseButtonController::Setup(
    OfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded, RewardedPlacements placement)
{
    SetRewardPlacement(placement);
    Setup(std::move(offer), std::move(onPurchase), std::move(onRewarded));
}

std::unique_ptr<IPurchasingBehaviour> PurchaseButtonController::MakeBehaviour(
    OnPurchase onPurchase, OnRewarded onRewarded)
{
    if (!_purchasingInfo->IsPaymentMethodRewarded())
        return std::make_unique<InAppPurchasingBehaviour>(
            *_dialogs, *_connection, [offer = _purchasingInfo, onPurchase] { onPurchase(offer); });

    const auto watch =
        [offer = _purchasingInfo, placement = _rewardedPlacement, onRewarded](PurchaseButtonController& self)
    {
        self.SetUpdateStateLocked(false);
        onRewarded(offer, placement);
    };
    return std::make_unique<RewardedPurchasingBehaviour>(*_ads, *_rules, _rewardedPlacement, Callback<>(this, watch));
}

void PurchaseButtonController::OnReset()
{
    _purchasingInfo.reset();
    _purchasingBehaviour.reset();
    if (_interactableSwitcher)
        _interactableSwitcher->SwitchInteractable(true);
}

void PurchaseButtonController::SetInteractable(bool isInteractable)
{
    Find<Button>()->SetInteractable(isInteractable);
}

void PurchaseButtonController::OnUpdate(float seconds)
{
    _timer += seconds;
    if (_timer < TimerInterval)
        return;
    _timer = 0;
    UpdateState();
}

void PurchaseButtonController::UpdateState()
{
    if (!_purchasingInfo || _isUpdateLocked)
        return;
    if (_purchasingInfo->IsPaymentMethodRewarded())
        UpdateRewardedProgress();
    else
        UpdatePrice();
    if (_interactableSwitcher)
        _interactableSwitcher->SwitchInteractable(_purchasingBehaviour->IsPurchasingAvailable());
}

void PurchaseButtonController::UpdatePrice()
{
    if (!_purchasingInfo || _purchasingInfo->IsPaymentMethodRewarded() || !_purchaseButtonView)
        return;
    const PaymentConfig* current = _purchasingInfo->TryGetPaymentConfig(PaymentConfigType::Current);
    const PaymentConfig* old = _purchasingInfo->TryGetPaymentConfig(PaymentConfigType::Old);
    const auto textOf = [&](const PaymentConfig* price) { return price ? _economy->GetPrice(price->ConsoleId) : ""; };
    const float discount = current && old && old->PriceUSD != 0 ? current->PriceUSD / old->PriceUSD : 0;
    _purchaseButtonView->SetPriceText(textOf(current), textOf(old), discount);
}

void PurchaseButtonController::UpdateRewardedProgress()
{
    const int watched = _player->StoreRewardedShowCount(_purchasingInfo->OfferId());
    const int needed = _purchasingInfo->PriceInVideos();
    if (_purchaseButtonView)
        _purchaseButtonView->SetRewardedProgress(watched, needed);
    for (const auto& listener : _listeners)
        listener->OnRewardedPurchasingStateChanged(watched, needed);
}

void PurchaseButtonController::OnButtonClick()
{
    if (!_purchasingInfo)
        return;
    if (_purchasingInfo->IsPaymentMethodRewarded() || _purchasingBehaviour->IsPurchasingAvailable())
        _purchasingBehaviour->Purchase();
    else
        _purchasingBehaviour->AlertPurchasingAnavailable();
}
