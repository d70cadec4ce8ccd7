#include "game/store/purchases/GoodsIssuer.h"

#include "game/account/SyncController.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/store/purchases/RestoredProductsDialogController.h"
#include "kit/dialogs/DialogsManager.h"

void GoodsIssuer::PrepareGoods(
    const std::string& productId, const GoodsMap& goods, const std::string& source, CurrencySourceType sourceType)
{
    _replacedGoods[productId] = TryGetPreparedGoods(productId);
    _settings.Goods(productId) = GoodsData{goods, source, sourceType};
}

void GoodsIssuer::PutBackEarlierGoods(const std::string& productId)
{
    if (const std::optional<GoodsData> earlier = std::exchange(_replacedGoods[productId], std::nullopt))
        _settings.Goods(productId) = *earlier;
}

void GoodsIssuer::ClearPreparedGoods(const std::string& productId)
{
    _replacedGoods.erase(productId);
    _settings.Goods(productId).Delete();
}

std::optional<GoodsData> GoodsIssuer::TryGetPreparedGoods(const std::string& productId) const
{
    // A record that cannot be read has no goods either.
    GoodsData data = _settings.Goods(productId);
    return data.Goods.IsEmpty() ? std::nullopt : std::optional(std::move(data));
}

void GoodsIssuer::AddPreparedAction(const std::string& productId, Callback<> action)
{
    _waitingActionsMap[productId] = std::move(action);
}

bool GoodsIssuer::IssueGoods(const std::string& productId)
{
    if (productId.empty())
        return false;
    const auto waiting = _waitingActionsMap.find(productId);
    const Callback<> action = waiting == _waitingActionsMap.end() ? nullptr : waiting->second;
    const bool hasRun = action && Guarded("action of " + productId, action);

    const std::optional<GoodsData> prepared = TryGetPreparedGoods(productId);
    if (prepared)
        _inventory.DeliverShopGoods(prepared->Goods, ToAnalyticsParameters(*prepared));
    return hasRun || prepared;
}

void GoodsIssuer::AddRestoredGoods(const GoodsMap& goods)
{
    for (const auto& [kind, amount] : goods)
    {
        if (kind == ContainerItemType::DisableAds && amount == 1)
            _restoredGoods[kind] = 1;
        else
            _restoredGoods[kind] += amount;
    }
}

BaseDialogController* GoodsIssuer::ShowPurchaseRestoreDialog()
{
    if (!HasRestoredItems())
        return nullptr;
    auto& dialog = _dialogs.ShowDialog<RestoredProductsDialogController>();
    dialog.Setup(std::exchange(_restoredGoods, {}));
    _sync.SetFirestoreNeedToSave();
    return &dialog;
}
