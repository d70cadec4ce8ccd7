#include "game/store/activities/ActivitiesSlotsData.h"

#include "base/math/Arithmetic.h"

#include <algorithm>

void StoreActivitySlotData::Fields(Archive& a)
{
    a("Id", Id);
    a("OfferType", OfferType);
    a("UseCount", UseCount);
    a("Discount", Discount);
    a("RewardItemType", RewardItemType);
    a("RewardCount", RewardCount);
    a("View", View);
    a("IsEndless", IsEndless);
    // Written, but ignored when reading, because it follows from the other fields.
    bool isCompleted = IsCompleted();
    a("IsCompleted", isCompleted);
}

int StoreActivitySlotData::IntegerPrice() const
{
    return std::max(0, ToInt(OfferType.Price));
}

std::vector<StoreActivitySlotData*> ActivitiesSlotsData::GetActiveSlotsData()
{
    std::vector<StoreActivitySlotData*> slots;
    for (StoreActivitySlotData& slot : BaseSlotsData)
    {
        StoreActivitySlotData* extra = slot.IsCompleted() ? TryGetSlotDataFromExtra(slot.Id) : nullptr;
        slots.push_back(extra ? extra : &slot);
    }
    return slots;
}

StoreActivitySlotData* ActivitiesSlotsData::TryGetSlotDataFromExtra(const std::string& slotId)
{
    for (StoreActivitySlotData& slot : ExtraSlotsData)
        if (slot.Id == slotId && !slot.IsCompleted())
            return &slot;
    return nullptr;
}

bool ActivitiesSlotsData::HasNotCompletedFreeSlot() const
{
    const auto isWaiting = [](const StoreActivitySlotData& slot)
    { return slot.OfferType.Type == CurrencyMonetizationType::Free && !slot.IsCompleted(); };
    return std::ranges::any_of(BaseSlotsData, isWaiting) || std::ranges::any_of(ExtraSlotsData, isWaiting);
}

int ActivitiesSlotsData::GetCompletedSlotsCount() const
{
    return int(
        std::ranges::count_if(BaseSlotsData, &StoreActivitySlotData::IsCompleted) +
        std::ranges::count_if(ExtraSlotsData, &StoreActivitySlotData::IsCompleted));
}
