#pragma once

#include "base/collections/OrderedMap.h"
#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "services/store/LocalStoreModules.h"

#include <set>

class TextResources;

// How the player ends a purchase.
enum class PaymentAnswer
{
    Pay,
    PayLater,
    Decline,
    Cancel,
};

// What the local store needs from the game: a dialog in which the player pays.
class IPaymentPresenter
{
public:
    virtual ~IPaymentPresenter() = default;

    // Calls onPaid as soon as the player taps to pay, now or later, because the game may be killed before the task
    // ends.
    virtual Task<PaymentAnswer> Ask(StoreProduct product, Callback<> onPaid) = 0;
};

// How the local store behaves; tests and journeys change it.
struct LocalStoreOptions
{
    // When false, the store never finishes its initialisation.
    bool IsReady = true;
    // Additional products with their prices. A price of 0 removes a product.
    OrderedMap<std::string, double> MoreProducts;
};

// A store that talks to nobody and charges nothing.
class LocalStore : public Object, public IStoreService, public IStoreController
{
public:
    LocalStore(StoreLedger& ledger, const TextResources& texts, IPaymentPresenter& presenter);

    LocalStoreOptions Options;

    std::shared_ptr<IPurchasingModule> StandardModule() override { return _standardModule; }
    WebShopClientSettings WebShopSettings() const override { return {"local"}; }
    std::shared_ptr<IPurchasingModule> BuildWebShopModule(const WebShopConfiguration& configuration) override;
    void Initialize(Ref<IStoreListener> listener, StoreConfiguration configuration) override;

    const StoreProduct* FindProduct(const std::string& id) const override { return _products.Find(id); }
    std::vector<StoreProduct> AllProducts() const override;
    void InitiatePurchase(const StoreProduct& product) override { Purchase(product.Id); }

private:
    StoreProduct CreateProduct(const std::string& id, ProductType type) const;
    Task<> Open(StoreConfiguration configuration);
    Task<> Purchase(std::string id);
    Task<> AskPlayer(std::string id);
    // Nothing when the ledger cannot be written.
    std::optional<StoreLedger::Entry> Charge(const std::string& id);
    void Deliver(const StoreLedger::Entry& purchase);
    void Fail(const std::string& id, StoreFailureReason reason);
    void UpdateHasOpenPurchase(const std::string& id);

    StoreLedger& _ledger;
    IPaymentPresenter& _presenter;
    const OrderedMap<std::string, double> _prices;
    const std::shared_ptr<LocalStoreModule> _standardModule = std::make_shared<LocalStoreModule>();
    std::shared_ptr<LocalStoreModule> _module;
    Ref<IStoreListener> _listener;
    OrderedMap<std::string, StoreProduct> _products;
    // Transactions that are not delivered before the next start of the game.
    std::set<std::string> _delayed;
};
