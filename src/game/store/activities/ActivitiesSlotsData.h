#pragma once

#include "game/store/activities/StoreActivitiesBlockRemoteConfig.h"

// An activity slot, with the reward that was chosen for it at random.
struct StoreActivitySlotData
{
    // An extra slot has the id of the one that it replaces.
    std::string Id;
    ::OfferType OfferType;
    // How often the slot can still be used.
    int UseCount = 0;
    int Discount = 0;
    ContainerItemType RewardItemType = ContainerItemType::Coins;
    int RewardCount = 0;
    ActivityBlockSlotView View;
    bool IsEndless = false;

    void Fields(Archive& a);

    bool IsCompleted() const { return !IsEndless && UseCount < 1; }
    void UseSlot() { --UseCount; }
    // In coins or videos.
    int IntegerPrice() const;
};

// The slots of one period.
struct ActivitiesSlotsData
{
    std::vector<StoreActivitySlotData> BaseSlotsData;
    std::vector<StoreActivitySlotData> ExtraSlotsData;

    void Fields(Archive& a)
    {
        a("_baseSlotsData", BaseSlotsData);
        a("_extraSlotsData", ExtraSlotsData);
    }

    // The base slots, but with the next extra slot in place of each one that is used up.
    std::vector<StoreActivitySlotData*> GetActiveSlotsData();
    // The first extra slot for this id that is not used up, or null.
    StoreActivitySlotData* TryGetSlotDataFromExtra(const std::string& slotId);
    bool HasNotCompletedFreeSlot() const;
    int GetCompletedSlotsCount() const;
};
