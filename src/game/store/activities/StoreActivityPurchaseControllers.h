#pragma once

#include "game/advertising/rewarded/AdRewardedHandler.h"
#include "game/store/activities/ActivitiesSlotsData.h"
#include "game/store/activities/StoreActivitySlotView.h"
#include "game/store/buttons/PurchasingBehaviours.h"
#include "game/store/purchases/IPurchaser.h"

class EconomySettings;
class InventoryController;
class Json;
class PlayerSettings;
class ShopPurchasingViewAnimator;
class VideoPayments;

// A slot and the view that shows it. It keeps its set alive: a purchase may end after the shop has closed.
struct StoreActivitySlotSettings
{
    std::shared_ptr<ActivitiesSlotsData> SlotSet;
    StoreActivitySlotData* SlotData = nullptr;
    PoolRef<StoreActivitySlotView> SlotView;
};

// Takes one kind of payment for activity slots, and credits what they give.
class BaseStoreActivityPurchaseController : public Object
{
public:
    using Slot = StoreActivitySlotSettings;

    static constexpr const char* Source = "shop_activities_block";

    BaseStoreActivityPurchaseController(PlayerSettings& player, InventoryController& inventory)
        : _player(player),
          _inventory(inventory)
    {
    }

    virtual CurrencyMonetizationType GetCurrencyType() const = 0;

    // The second callback is for a tap on a slot that is used up.
    void Setup(ShopPurchasingViewAnimator& animator, Callback<Slot> onPurchaseCompleted, Callback<> onPurchaseBlocked);
    // Fills its view, and keeps that up to date from now on.
    void AddSlot(const Slot& slot);
    void RemoveSlot(const StoreActivitySlotData* slotData);
    void UpdateState();

protected:
    virtual void UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view) = 0;
    virtual void HandlePurchase(const Slot& slot) = 0;

    static GoodsMap GetShoopGoods(const StoreActivitySlotData& data)
    {
        return {{data.RewardItemType, data.RewardCount}};
    }
    Json IncomeParameters() const;
    // Called when the goods have been credited.
    void OnPurchaseCompeted(const Slot& slot);

    PlayerSettings& _player;
    InventoryController& _inventory;
    Ref<ShopPurchasingViewAnimator> _animator;

private:
    void SetupSlotInfo(const Slot& slot);

    std::vector<Slot> _slots;
    Callback<Slot> _onPurchaseCompleted;
    Callback<> _onPurchaseBlocked;
};

class FreeStoreActivityPurchaseController : public BaseStoreActivityPurchaseController
{
public:
    using BaseStoreActivityPurchaseController::BaseStoreActivityPurchaseController;

    CurrencyMonetizationType GetCurrencyType() const override { return CurrencyMonetizationType::Free; }

protected:
    void UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view) override;
    void HandlePurchase(const Slot& slot) override;
};

class CoinsStoreActivityPurchaseController : public BaseStoreActivityPurchaseController
{
public:
    CoinsStoreActivityPurchaseController(
        PlayerSettings& player, InventoryController& inventory, DialogsManager& dialogs)
        : BaseStoreActivityPurchaseController(player, inventory),
          _dialogs(dialogs)
    {
    }

    CurrencyMonetizationType GetCurrencyType() const override { return CurrencyMonetizationType::Coins; }

protected:
    void UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view) override;
    void HandlePurchase(const Slot& slot) override;

private:
    DialogsManager& _dialogs;
};

class RewardedStoreActivityPurchaseController : public BaseStoreActivityPurchaseController
{
public:
    RewardedStoreActivityPurchaseController(
        PlayerSettings& player, InventoryController& inventory, VideoPayments& videos, AdsController& ads,
        AdvertisingRules& rules);

    CurrencyMonetizationType GetCurrencyType() const override { return CurrencyMonetizationType::Rewarded; }

protected:
    void UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view) override;
    void HandlePurchase(const Slot& slot) override;

private:
    void OnVideoWatched(const Slot& slot);

    VideoPayments& _videos;
    AdRewardedHandler _handler;
    RewardedPurchasingBehaviour _behaviour;
    bool _isPurchasing = false;
};

class IapStoreActivityPurchaseController : public BaseStoreActivityPurchaseController
{
public:
    IapStoreActivityPurchaseController(
        PlayerSettings& player, InventoryController& inventory, IPurchaser& purchaser, EconomySettings& economy,
        DialogsManager& dialogs, const InternetConnectionInfoService& connection);

    CurrencyMonetizationType GetCurrencyType() const override { return CurrencyMonetizationType::Iap; }

protected:
    void UpdatePrice(const StoreActivitySlotData& data, StoreActivitySlotView& view) override;
    void HandlePurchase(const Slot& slot) override;

private:
    void OnPurchaseComplete(const OfferPtr& offer);
    void OnPurchaseFailed() { _processedSlotSettings.reset(); }

    IPurchaser& _purchaser;
    const EconomySettings& _economy;
    InAppPurchasingBehaviour _behaviour;
    // The slot that is being bought, until the store has answered.
    std::optional<Slot> _processedSlotSettings;
};
