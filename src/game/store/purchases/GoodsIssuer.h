#pragma once

#include "base/events/Callback.h"
#include "kit/goods/GoodsData.h"
#include "kit/goods/GoodsMap.h"

#include <map>
#include <optional>

class BaseDialogController;
class DialogsManager;
class InventoryController;
class PurchasesPlayerSettings;
class SyncController;

// Knows what each paid product gives. That is saved before the purchase begins, so it survives a restart.
class GoodsIssuer : public Object
{
public:
    GoodsIssuer(
        PurchasesPlayerSettings& settings, InventoryController& inventory, DialogsManager& dialogs,
        SyncController& sync)
        : _settings(settings),
          _inventory(inventory),
          _dialogs(dialogs),
          _sync(sync)
    {
    }

    void PrepareGoods(
        const std::string& productId, const GoodsMap& goods, const std::string& source, CurrencySourceType sourceType);
    // Restores the goods that the last PrepareGoods replaced, if there were any: the player may have paid for them.
    void PutBackEarlierGoods(const std::string& productId);
    void ClearPreparedGoods(const std::string& productId);
    std::optional<GoodsData> TryGetPreparedGoods(const std::string& productId) const;

    // The action runs with every delivery of the product until it is removed or replaced.
    void AddPreparedAction(const std::string& productId, Callback<> action);
    void RemovePreparedAction(const std::string& productId) { _waitingActionsMap.erase(productId); }

    // Runs the action and credits the goods; false when there was neither. The goods stay prepared.
    bool IssueGoods(const std::string& productId);

    // Collects goods of earlier purchases that have only arrived now, so that they can be shown together.
    void AddRestoredGoods(const GoodsMap& goods);
    const GoodsMap& GetRestoredGoods() const { return _restoredGoods; }
    bool HasRestoredItems() const { return !_restoredGoods.IsEmpty(); }
    void ClearRestoredGoods() { _restoredGoods.Clear(); }
    // Null when there is nothing to show.
    BaseDialogController* ShowPurchaseRestoreDialog();

private:
    PurchasesPlayerSettings& _settings;
    InventoryController& _inventory;
    DialogsManager& _dialogs;
    SyncController& _sync;
    GoodsMap _restoredGoods;
    std::map<std::string, Callback<>> _waitingActionsMap;
    std::map<std::string, std::optional<GoodsData>> _replacedGoods;
};
