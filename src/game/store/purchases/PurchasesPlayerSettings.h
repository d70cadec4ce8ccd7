#pragma once

#include "cloud/CloudTime.h"
#include "kit/goods/GoodsData.h"
#include "kit/player/Saved.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>

// Goods that were paid for with money and are contained in a saved game.
struct PaidGoods
{
    std::string Id;
    CloudTime Time;
    OrderedMap<ContainerItemType, int> Goods;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("Time", Time);
        a("Goods", Goods);
    }
};

// The section "Purchases" of the cloud save: the last purchases whose goods are in it, the oldest first.
struct PurchasesSnapshot
{
    static constexpr size_t MaxCount = 100;

    std::vector<PaidGoods> Paid;

    void Fields(Archive& a) { a("Paid", Paid); }

    bool Contains(const std::string& id) const { return std::ranges::find(Paid, id, &PaidGoods::Id) != Paid.end(); }

    // A full list has dropped its oldest purchases. So anything older than the list counts as credited.
    bool HasCredited(const PaidGoods& goods) const
    {
        return Contains(goods.Id) || (Paid.size() >= MaxCount && goods.Time.Utc <= Paid.front().Time.Utc);
    }

    void Add(PaidGoods goods)
    {
        Paid.insert(
            std::ranges::upper_bound(Paid, goods.Time.Utc, {}, [](const PaidGoods& paid) { return paid.Time.Utc; }),
            std::move(goods));
        if (Paid.size() > MaxCount)
            Paid.erase(Paid.begin());
    }
};

// What pending purchases owe the player, and which ones are already credited, in case the store delivers one again.
class PurchasesPlayerSettings : public BasePlayerSettings
{
public:
    PurchasesPlayerSettings(Preferences& preferences, const MyDtTime& time)
        : BasePlayerSettings(preferences),
          _time(time)
    {
    }

    // What a running purchase still owes the player; deleted when it was handed over.
    Saved<GoodsData> Goods(const std::string& offerId) { return {this, "_$_" + offerId}; }

    bool IsIssued(const std::string& transactionId) const
    {
        const std::vector<std::string> issued = _issuedTransactions;
        return std::ranges::find(issued, transactionId) != issued.end() || Paid.Get().Contains(transactionId);
    }

    void MarkIssued(const std::string& transactionId, OrderedMap<ContainerItemType, int> goods)
    {
        std::vector<std::string> issued = _issuedTransactions;
        issued.push_back(transactionId);
        if (issued.size() > MaxTransactions)
            issued.erase(issued.begin());
        _issuedTransactions = issued;

        // Purchased spins stay on the device whatever game is restored, so they must not be credited again.
        goods.Remove(ContainerItemType::SpinsPurchased);
        PurchasesSnapshot paid = Paid;
        paid.Add({transactionId, _time.UtcNow(), std::move(goods)});
        Paid = paid;
        std::vector<std::string> unsaved = _unsavedPurchases;
        unsaved.push_back(transactionId);
        _unsavedPurchases = unsaved;
    }

    // Purchases that are in this device's game, but not yet in any account.
    PurchasesSnapshot Unsaved() const
    {
        const std::vector<std::string> unsaved = _unsavedPurchases;
        PurchasesSnapshot paid = Paid;
        std::erase_if(
            paid.Paid, [&](const PaidGoods& goods) { return std::ranges::find(unsaved, goods.Id) == unsaved.end(); });
        return paid;
    }
    // Called when an account contains these purchases.
    void MarkSaved(const PurchasesSnapshot& saved)
    {
        std::vector<std::string> unsaved = _unsavedPurchases;
        if (std::erase_if(unsaved, [&](const std::string& id) { return saved.Contains(id); }) > 0)
            _unsavedPurchases = unsaved;
    }

    // Writes all saved data now; false when the disk refuses.
    bool SaveToDisk()
    {
        _preferences.Flush();
        _preferences.WaitForDisk();
        return !_preferences.IsDirty();
    }

    // The section of the cloud save.
    Saved<PurchasesSnapshot> Paid{this, "_PaidGoods"};
    // Set by developer tools to make the next purchase fail. Never saved.
    bool IsFailNextPurchase = false;

private:
    // Only the last ones can still be open in the store.
    static constexpr size_t MaxTransactions = 100;

    const MyDtTime& _time;
    Saved<std::vector<std::string>> _issuedTransactions{this, "_IssuedTransactions"};
    Saved<std::vector<std::string>> _unsavedPurchases{this, "_UnsavedPurchases"};
};
