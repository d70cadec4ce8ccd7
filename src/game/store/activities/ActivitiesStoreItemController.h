#pragma once

#include "game/store/activities/StoreActivityPurchaseControllers.h"
#include "game/store/shop/items/StoreItemController.h"

class AppAnalytics;
class GameRouterController;
class StoreActivitiesController;
class StoreActivitiesTimerView;

// The card of the activity slots in the shop. It counts their uses and puts extra slots in place of used ones.
class ActivitiesStoreItemController : public StoreItemController
{
public:
    static ActivitiesStoreItemController& Build(Node& parent);
    void Construct(std::vector<BaseStoreActivityPurchaseController*> purchaseControllers);

    // Shows the slots of the current period in reverse order.
    void Setup(ShopPurchasingViewAnimator& purchasingViewAnimator);

    void OnUpdate(float seconds) override;
    void OnReset() override;

private:
    using Slot = StoreActivitySlotSettings;

    BaseStoreActivityPurchaseController& PurchaseControllerOf(const StoreActivitySlotData& data) const;
    void AddSlot(const Slot& slot);
    void RemoveSlot(const Slot& slot);
    void OnPurchaseCompleted(const Slot& slot);
    void OnSlotCompleted(const Slot& slot);

    std::vector<BaseStoreActivityPurchaseController*> _purchaseControllers;
    Service<StoreActivitiesController> _controller;
    Service<GameRouterController> _router;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    Ref<StoreActivitiesTimerView> _timerView;
    Ref<Node> _slotsParent;
    std::vector<Slot> _slots;
    float _timer = 0;
    bool _isSlotUsed = false;
};
