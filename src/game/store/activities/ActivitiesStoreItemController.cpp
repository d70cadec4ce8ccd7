#include "game/store/activities/ActivitiesStoreItemController.h"

#include "base/log/Dbg.h"
#include "engine/layout/LineGroup.h"
#include "game/analytics/AppAnalytics.h"
#include "game/screens/router/GameRouterController.h"
#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/activities/StoreActivitiesTimerView.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

ActivitiesStoreItemController& ActivitiesStoreItemController::Build(Node& parent)
{
    auto& item = AddItem<ActivitiesStoreItemController>(parent, {Width, StoreActivitySlotView::Height + 136});
    Node& card = item.Content();
    card.SetName("Activities");
    AddCard(card, Place::Fill());
    AddLabel(card, Place::TopRow(64, 16, 40, 300), Style::OfferTitle, "Store.Activities", Colors::Ink, AlignX::Left);
    item._timerView = StoreActivitiesTimerView::Build(card, Place::Box(744, 20, 232, 56));
    item._slotsParent = card.AddNode("Slots", Place::BottomRow(StoreActivitySlotView::Height, 32, 24, 24));
    item._slotsParent->Add<HorizontalGroup>(LineSettings{.Spacing = 16});
    return item;
}

void ActivitiesStoreItemController::Construct(std::vector<BaseStoreActivityPurchaseController*> purchaseControllers)
{
    _purchaseControllers = std::move(purchaseControllers);
}

void ActivitiesStoreItemController::Setup(ShopPurchasingViewAnimator& purchasingViewAnimator)
{
    constexpr size_t places = 4;
    for (BaseStoreActivityPurchaseController* purchases : _purchaseControllers)
        purchases->Setup(
            purchasingViewAnimator, {this, &ActivitiesStoreItemController::OnPurchaseCompleted},
            {_timerView.Get(), &StoreActivitiesTimerView::PlayPulseAnimation});
    const StoreActivitiesController::SlotSet set = _controller->Slots();
    _timerView->Initialize(_controller->TimerController());
    _isSlotUsed = false;

    std::vector<StoreActivitySlotData*> shown = set->GetActiveSlotsData();
    if (shown.size() > places)
    {
        Dbg::LogWarning(Consts::IAPTag, "There are more activity slots than the shop has places.");
        shown.resize(places);
    }
    for (StoreActivitySlotData* data : shown)
    {
        // Throws if nobody can sell the slot, so it must come before a view is taken from the pool.
        PurchaseControllerOf(*data);
        auto& view = Pool().GetFromPool<StoreActivitySlotView>(*_slotsParent);
        view.GetNode().MoveToBack();
        AddSlot({set, data, view});
    }
}

void ActivitiesStoreItemController::OnUpdate(float seconds)
{
    _timer += seconds;
    if (_timer < 1)
        return;
    _timer = 0;
    for (BaseStoreActivityPurchaseController* purchases : _purchaseControllers)
        purchases->UpdateState();
}

void ActivitiesStoreItemController::OnReset()
{
    StoreItemController::OnReset();
    if (std::exchange(_isSlotUsed, false) && !_slots.empty())
        _analytics->TrackShopActivitiesSlotState(_slots.front().SlotSet->GetCompletedSlotsCount());
    for (const Slot& slot : std::vector(_slots))
    {
        RemoveSlot(slot);
        Pool().ReturnToPool(*slot.SlotView);
    }
}

BaseStoreActivityPurchaseController& ActivitiesStoreItemController::PurchaseControllerOf(
    const StoreActivitySlotData& data) const
{
    for (BaseStoreActivityPurchaseController* purchases : _purchaseControllers)
        if (purchases->GetCurrencyType() == data.OfferType.Type)
            return *purchases;
    throw MissingKey("nobody takes payments of the kind " + EnumName(data.OfferType.Type));
}

void ActivitiesStoreItemController::AddSlot(const Slot& slot)
{
    _slots.push_back(slot);
    PurchaseControllerOf(*slot.SlotData).AddSlot(slot);
}

void ActivitiesStoreItemController::RemoveSlot(const Slot& slot)
{
    PurchaseControllerOf(*slot.SlotData).RemoveSlot(slot.SlotData);
    std::erase_if(_slots, [&](const Slot& other) { return other.SlotData == slot.SlotData; });
}

void ActivitiesStoreItemController::OnPurchaseCompleted(const Slot& slot)
{
    StoreActivitySlotData& data = *slot.SlotData;
    data.UseSlot();
    _controller->SaveSlots(slot.SlotSet);
    _isSlotUsed = true;
    _analytics->TrackShopActivitiesBlockClick(
        data.OfferType.Type, _router->CurrentRouterElement(), data.RewardItemType, _player->TotalLevelId);

    // The list may have been refilled in the meantime.
    const auto shown = std::ranges::find(_slots, slot.SlotData, &Slot::SlotData);
    if (data.IsCompleted() && shown != _slots.end())
        OnSlotCompleted(Slot(*shown));
}

void ActivitiesStoreItemController::OnSlotCompleted(const Slot& slot)
{
    Sequence sequence;
    sequence.Append(slot.SlotView->SetComplete(true, true)).SetTag(this);
    StoreActivitySlotData* extra = slot.SlotSet->TryGetSlotDataFromExtra(slot.SlotData->Id);
    if (!extra)
        return;
    const auto replace = [slot, extra](ActivitiesStoreItemController& self)
    {
        self.RemoveSlot(slot);
        self.AddSlot({slot.SlotSet, extra, slot.SlotView});
    };
    sequence.Append(slot.SlotView->PlaySlotReplaceAnimation({this, replace}));
}
