#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/goods/GoodsChecks.h"
#include "kit/goods/StoreBundleConfig.h"
#include "kit/time/timers/TimerLimits.h"

// How a slot is paid for.
struct OfferType
{
    std::string OfferId;
    CurrencyMonetizationType Type = CurrencyMonetizationType::Free;
    // In whole coins, whole videos or dollars.
    float Price = 0;
    // The id of the store's product, for a slot that costs money.
    std::string ConsoleId;

    void Check() const
    {
        RefuseIf(!NamesOf(Type).Contains(int(Type)), "\"Type\" is no way to pay");
        RefuseIf(Type != CurrencyMonetizationType::Free && Price <= 0, "it costs nothing and is not \"Free\"");
    }

    void Fields(Archive& a)
    {
        a("OfferId", OfferId);
        a("Type", Type);
        a("Price", Price);
        a("ConsoleId", ConsoleId);
    }
};

struct ActivityBlockSlotView
{
    TextMap StickerText;

    void Fields(Archive& a) { a("StickerText", StickerText); }
};

struct ActivitiesBlockSlot
{
    ::OfferType OfferType;
    // The slot gives one of these kinds in one of its amounts, both chosen at random.
    OrderedMap<ContainerItemType, std::vector<int>> Rewards;
    // How often the slot can be used in one period; 0 means without a limit.
    int UseCount = 0;
    // In per cent. It is shown on the sticker if there is no StickerText.
    int Discount = 0;
    ActivityBlockSlotView View;

    void Check() const
    {
        RefuseIf(!GivesSomething(Rewards), "the slot gives nothing");
        RefuseIf(OfferType.Type == CurrencyMonetizationType::Free && UseCount < 1, "it is free without a limit");
    }

    void Fields(Archive& a)
    {
        a("OfferType", OfferType);
        a("Rewards", Rewards);
        a("UseCount", UseCount);
        a("Discount", Discount);
        a("View", View);
    }
};

// Takes the place of a slot that is used up.
struct ExtraActivitiesBlockReward
{
    std::string ReplaceableSlot;
    ActivitiesBlockSlot Slot;

    void Fields(Archive& a)
    {
        a("ReplaceableSlot", ReplaceableSlot);
        a("Slot", Slot);
    }
};

// The small offers at the top of the shop. Their rewards are chosen at random for each period.
struct StoreActivitiesBlockConfig
{
    // The period in hours.
    int Timer = 0;
    OrderedMap<std::string, ActivitiesBlockSlot> Slots;
    std::vector<ExtraActivitiesBlockReward> ExtraReward;

    void Check() const
    {
        RefuseIf(!IsValidTimerLength(Timer), "\"Timer\" is not from 1 to 87600");
        RefuseIf(Slots.IsEmpty(), "there are no slots");
    }

    void Fields(Archive& a)
    {
        a("Timer", Timer);
        a("Slots", Slots);
        a("ExtraReward", ExtraReward);
    }
};

class StoreActivitiesBlockRemoteConfig : public JsonConfig<StoreActivitiesBlockConfig>
{
public:
    StoreActivitiesBlockRemoteConfig() : JsonConfig("shop_activities_block_config") {}
};
