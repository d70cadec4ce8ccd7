#include "game/store/activities/StoreActivityPurchaseControllers.h"

#include "base/text/Format.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/buttons/ShopPurchasingViewAnimator.h"
#include "game/store/buttons/VideoPayments.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/offers/PaymentConfigProxy.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

void BaseStoreActivityPurchaseController::Setup(
    ShopPurchasingViewAnimator& animator, Callback<Slot> onPurchaseCompleted, Callback<> onPurchaseBlocked)
{
    _animator = animator;
    _onPurchaseCompleted = std::move(onPurchaseCompleted);
    _onPurchaseBlocked = std::move(onPurchaseBlocked);
}

void BaseStoreActivityPurchaseController::AddSlot(const Slot& slot)
{
    SetupSlotInfo(slot);
    _slots.push_back(slot);
}

void BaseStoreActivityPurchaseController::RemoveSlot(const StoreActivitySlotData* slotData)
{
    std::erase_if(_slots, [&](const Slot& slot) { return slot.SlotData == slotData; });
}

void BaseStoreActivityPurchaseController::UpdateState()
{
    for (const Slot& slot : _slots)
        UpdatePrice(*slot.SlotData, *slot.SlotView);
}

void BaseStoreActivityPurchaseController::SetupSlotInfo(const Slot& slot)
{
    const StoreActivitySlotData& data = *slot.SlotData;
    StoreActivitySlotView& view = *slot.SlotView;
    const std::string* sticker = data.View.StickerText.Find(_player.LocaleName);
    view.GetNode().SetName(data.OfferType.OfferId);
    view.Setup(
        {this, [slot](BaseStoreActivityPurchaseController& self) { self.HandlePurchase(slot); }}, _onPurchaseBlocked);
    view.SetReward(data.RewardItemType, data.RewardCount);
    view.SetPriceImage(GetCurrencyType());
    view.SetSticker(sticker ? *sticker : "", data.Discount);
    view.SetComplete(data.IsCompleted(), false);
    UpdatePrice(data, view);
}

Json BaseStoreActivityPurchaseController::IncomeParameters() const
{
    return BiAnalyticsHelper::BuildIncomeParameters(Source, CurrencySourceType::Shop, GetCurrencyType());
}

void BaseStoreActivityPurchaseController::OnPurchaseCompeted(const Slot& slot)
{
    if (slot.SlotView)
        _animator->Play(*slot.SlotView, GetShoopGoods(*slot.SlotData), nullptr);
    else
        _animator->ShowBalance();
    _onPurchaseCompleted(slot);
}

void FreeStoreActivityPurchaseController::UpdatePrice(const StoreActivitySlotData&, StoreActivitySlotView& view)
{
    view.SetPriceText("Common.Free");
}

void FreeStoreActivityPurchaseController::HandlePurchase(const Slot& slot)
{
    _inventory.DeliverShopGoods(GetShoopGoods(*slot.SlotData), IncomeParameters());
    OnPurchaseCompeted(slot);
}

void CoinsStoreActivityPurchaseController::UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view)
{
    view.SetPriceText(Phrase::Number(data.IntegerPrice()));
}

void CoinsStoreActivityPurchaseController::HandlePurchase(const Slot& slot)
{
    const int price = slot.SlotData->IntegerPrice();
    if (!_player.TryChangeCoinsCount(
            -price, BiAnalyticsHelper::BuildOutcomeParameters(Source, CurrencySourceType::Shop)))
    {
        _dialogs.ShowNotification(DialogNotificationScreen::StoreScreen, NotificationDialogType::NotEnoughCoins);
        return;
    }
    _inventory.DeliverShopGoods(GetShoopGoods(*slot.SlotData), IncomeParameters());
    _animator->PlayCoinsCounterAnimation(-price);
    OnPurchaseCompeted(slot);
}

RewardedStoreActivityPurchaseController::RewardedStoreActivityPurchaseController(
    PlayerSettings& player, InventoryController& inventory, VideoPayments& videos, AdsController& ads,
    AdvertisingRules& rules)
    : BaseStoreActivityPurchaseController(player, inventory),
      _videos(videos),
      _handler(ads, DialogNotificationScreen::StoreScreen),
      _behaviour(ads, rules, RewardedPlacements::Store)
{
}

void RewardedStoreActivityPurchaseController::UpdatePrice(
    const StoreActivitySlotData& data, StoreActivitySlotView& view)
{
    const int watched = _player.StoreRewardedShowCount(data.OfferType.OfferId);
    view.SetPriceText(data.IntegerPrice() < 2 ? "" : Format("{0}/{1}", watched, data.IntegerPrice()));
    view.SwitchInteractable(_behaviour.IsPurchasingAvailable());
}

void RewardedStoreActivityPurchaseController::HandlePurchase(const Slot& slot)
{
    using Self = RewardedStoreActivityPurchaseController;
    if (std::exchange(_isPurchasing, true))
        return;
    _handler.Show(
        RewardedPlacements::Store, {this, [slot](Self& self) { self.OnVideoWatched(slot); }},
        {this, [](Self& self) { self._isPurchasing = false; }});
}

void RewardedStoreActivityPurchaseController::OnVideoWatched(const Slot& slot)
{
    const StoreActivitySlotData& data = *slot.SlotData;
    const PaymentConfigProxy offer(
        data.OfferType.OfferId, {{PaymentConfigType::Rewarded, {.PriceRewardedVideo = data.IntegerPrice()}}});
    if (_videos.PayOneVideo(offer, GetShoopGoods(data), IncomeParameters()))
        OnPurchaseCompeted(slot);
    UpdateState();
}

IapStoreActivityPurchaseController::IapStoreActivityPurchaseController(
    PlayerSettings& player, InventoryController& inventory, IPurchaser& purchaser, EconomySettings& economy,
    DialogsManager& dialogs, const InternetConnectionInfoService& connection)
    : BaseStoreActivityPurchaseController(player, inventory),
      _purchaser(purchaser),
      _economy(economy),
      _behaviour(dialogs, connection)
{
    purchaser.OnPurchaseCompleteEvent.Add(this, &IapStoreActivityPurchaseController::OnPurchaseComplete);
    purchaser.OnPurchaseFailedEvent.Add(this, &IapStoreActivityPurchaseController::OnPurchaseFailed);
    economy.OnPricesUpdetedEvent.Add(this, &IapStoreActivityPurchaseController::UpdateState);
}

void IapStoreActivityPurchaseController::UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view)
{
    view.SetPriceText(_economy.GetPrice(data.OfferType.ConsoleId));
    view.SwitchInteractable(_behaviour.IsPurchasingAvailable());
}

void IapStoreActivityPurchaseController::HandlePurchase(const Slot& slot)
{
    if (_processedSlotSettings)
        return;
    if (!_behaviour.IsPurchasingAvailable())
        return _behaviour.AlertPurchasingAnavailable();
    _processedSlotSettings = slot;
    const std::string& productId = slot.SlotData->OfferType.ConsoleId;
    _purchaser.PrepareGoods(productId, GetShoopGoods(*slot.SlotData), Source, CurrencySourceType::Shop);
    _purchaser.BuyItem(productId, "store_activity");
}

// Compares the products and not the offers, because an extra slot may sell another slot's product under its own id.
void IapStoreActivityPurchaseController::OnPurchaseComplete(const OfferPtr& offer)
{
    const std::optional<Slot> slot = std::exchange(_processedSlotSettings, std::nullopt);
    if (slot && slot->SlotData->OfferType.ConsoleId == offer->ProductId())
        OnPurchaseCompeted(*slot);
}
