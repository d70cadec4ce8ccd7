#include "game/rewards/inventory/InventoryPlayerSettings.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"

#include <array>

namespace
{
// In the order of ItemType.
constexpr std::array SavedAmounts{
    &InventoryPlayerSettings::ItemHint1Amount,    &InventoryPlayerSettings::ItemHint2Amount,
    &InventoryPlayerSettings::ItemHint3Amount,    &InventoryPlayerSettings::ItemHint4Amount,
    &InventoryPlayerSettings::ItemFreeSpinAmount, &InventoryPlayerSettings::ItemPurchasedSpinAmount};

constexpr ItemType CloudItems[] = {
    ItemType::Hint1, ItemType::Hint2, ItemType::Hint3, ItemType::Hint4, ItemType::FreeSpin};

struct InventoryState
{
    int Hint1 = 0;
    int Hint2 = 0;
    int Hint3 = 0;
    int Hint4 = 0;
    int FreeSpin = 0;
    int PurchasedSpin = 0;

    void Fields(Archive& a)
    {
        a("Hint1", Hint1);
        a("Hint2", Hint2);
        a("Hint3", Hint3);
        a("Hint4", Hint4);
        a("FreeSpin", FreeSpin);
        a("PurchasedSpin", PurchasedSpin);
    }
};
}

int InventoryPlayerSettings::Amount(ItemType type) const
{
    return this->*SavedAmounts.at(size_t(type) - 1);
}

void InventoryPlayerSettings::SetAmount(ItemType type, int amount)
{
    if (type == ItemType::FreeSpin && amount < 0)
    {
        ReportNegativeSpins();
        amount = 0;
    }
    this->*SavedAmounts.at(size_t(type) - 1) = amount;
}

// Also reports the spin counters of earlier versions, which may explain the negative amount.
void InventoryPlayerSettings::ReportNegativeSpins() const
{
    KV_DebugDataHelperException::DebugData data;
    for (const char* key : {"_DailyBonusFirstSpinsCount", "_DailyBonusCurrentState", "_DailyBonusStorableSpinsCount"})
        data.emplace_back(key, _preferences.GetString(key));
    Dbg::LogException(KV_DebugDataHelperException(data, RangeError("FreeSpinsAmount < 0.")));
}

InventorySnapshot InventoryPlayerSettings::GetSnapshot() const
{
    InventorySnapshot snapshot;
    for (const ItemType type : CloudItems)
        snapshot.Add(EnumName(type), Amount(type));
    return snapshot;
}

void InventoryPlayerSettings::SetSnapshot(const InventorySnapshot& snapshot)
{
    for (const ItemType type : CloudItems)
        if (const int* amount = snapshot.Find(EnumName(type)))
            SetAmount(type, *amount);
}

std::string InventoryPlayerSettings::StoreInventoryState() const
{
    return WriteRecord(InventoryState{
        ItemHint1Amount, ItemHint2Amount, ItemHint3Amount, ItemHint4Amount, ItemFreeSpinAmount,
        ItemPurchasedSpinAmount});
}

void InventoryPlayerSettings::RestoreInventoryState(const std::string& text)
{
    const auto state = ReadRecord<InventoryState>(text);
    ItemHint1Amount = state.Hint1;
    ItemHint2Amount = state.Hint2;
    ItemHint3Amount = state.Hint3;
    ItemHint4Amount = state.Hint4;
    SetAmount(ItemType::FreeSpin, state.FreeSpin);
    // A state without bought spins must not take away those that the player has.
    if (state.PurchasedSpin != 0)
        ItemPurchasedSpinAmount = state.PurchasedSpin;
}
