#pragma once

#include "base/tasks/Task.h"
#include "game/store/purchases/frameworks/IapSystemType.h"
#include "game/store/purchases/frameworks/IPurchasingFramework.h"
#include "game/store/purchases/IPurchaser.h"

class ConsentPlayerSettings;
class EconomySettings;
class FrameworkFactory;
class GlobalEventManager;
class GoodsIssuer;
class IAPMainRemoteConfig;
class PlayerSettings;
class PurchaseFollowUp;
class PurchaseReports;
class PurchasesPlayerSettings;

// Opens the store for the player's country, starts purchases and hands over what the store delivers. Nothing that was
// paid for is lost or given twice: the store finishes a purchase only when its goods and its id are on the disk.
class PurchasesController : public Object, public IPurchaser, public IStoreListener
{
public:
    PurchasesController(
        IStoreService& store, const FrameworkFactory& frameworks, const IAPMainRemoteConfig& config,
        const ConsentPlayerSettings& consent, EconomySettings& economy, GoodsIssuer& issuer, PlayerSettings& player,
        PurchasesPlayerSettings& settings, PurchaseReports& reports, PurchaseFollowUp& followUp,
        GlobalEventManager& events);

    // Called once, when the platform's services have started.
    void InitializePurchasing();
    bool IsInitialized() const { return _storeController && _purchasingFramework; }
    // Empty until InitializePurchasing has chosen one.
    std::optional<IapSystemType> SelectedIapSystem() const { return _selectedIapSystem; }
    // Product ids with the store's price texts.
    std::vector<std::pair<std::string, std::string>> GetPriceList() const;

    // After other failures the purchase may still be delivered, so its goods stay prepared.
    static bool IsFinalFailure(StoreFailureReason reason);

    void PrepareGoods(
        const std::string& productId, const OrderedMap<ContainerItemType, int>& goods, const std::string& source,
        CurrencySourceType sourceType) override;
    void PrepareOnBuyAction(const std::string& productId, Callback<> action) override;
    void BuySaleItem(const std::string& consoleId, bool fromSaleDialog) override;
    void BuyItem(const std::string& consoleId, const std::string& purchasePlace) override;

    void OnInitialized(IStoreController& controller, IExtensionProvider& extensions) override;
    void OnInitializeFailed(InitializationFailureReason reason, const std::string& message) override;
    PurchaseProcessingResult ProcessPurchase(const StoreProduct& product) override;
    void OnPurchaseFailed(const StoreProduct& product, const PurchaseFailureDescription& description) override;

private:
    void InitalizeInternal();
    Task<> UpdateStoreController();

    void BuyProductId(const std::string& consoleId, const std::string& place);
    // True if the product gives nothing but "no ads" and the player already has that. Nobody should pay for it twice,
    // even if something still offers it.
    bool IsOwned(const std::string& consoleId) const;
    // Returns the reason if the purchase cannot start.
    std::optional<StoreFailureReason> TryStartPurchase(const std::string& consoleId);

    // The last one of the catalogue that sells this product, or null.
    OfferPtr FindOffer(const std::string& productId) const;
    bool IssueGoods(const std::string& productId, const OfferPtr& offer);
    void PurchaseProcesseInternal(const std::string& consoleId, OfferPtr offer);
    void OnPurchaseComplete(const OfferPtr& offer);

    IStoreService& _store;
    const FrameworkFactory& _frameworks;
    const IAPMainRemoteConfig& _config;
    const ConsentPlayerSettings& _consent;
    EconomySettings& _economy;
    GoodsIssuer& _issuer;
    PlayerSettings& _player;
    PurchasesPlayerSettings& _settings;
    PurchaseReports& _reports;
    PurchaseFollowUp& _followUp;

    std::optional<IapSystemType> _selectedIapSystem;
    std::unique_ptr<IPurchasingFramework> _purchasingFramework;
    StorePurchasingModulesProvider _purchasingModulesProvider;
    IStoreController* _storeController = nullptr;
    bool _isUpdatingStore = false;

    std::string _purchasePlace = "shop";
    // A purchase of this run of the game waits for the store.
    bool _isPurchasingInited = false;
    // The offer of that purchase. The catalogue may no longer contain it when the store answers.
    OfferPtr _startedOffer;
};
