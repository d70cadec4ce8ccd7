#include "services/store/LocalStore.h"

#include "base/json/Records.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "engine/resources/TextResources.h"

#include <algorithm>

namespace
{
std::string EuroText(double price, const std::string& language)
{
    const std::string amount = FixedText(price, 2);
    return language == "en" ? "€" + amount : Replace(amount, ".", ",") + "\u00A0€";
}
}

LocalStore::LocalStore(StoreLedger& ledger, const TextResources& texts, IPaymentPresenter& presenter)
    : _ledger(ledger),
      _presenter(presenter),
      _prices(ReadRecord<OrderedMap<std::string, double>>(texts.LoadText("Configs/LocalStore")))
{
}

std::shared_ptr<IPurchasingModule> LocalStore::BuildWebShopModule(const WebShopConfiguration& configuration)
{
    return std::make_shared<LocalWebShopModule>(configuration, _ledger);
}

void LocalStore::Initialize(Ref<IStoreListener> listener, StoreConfiguration configuration)
{
    _listener = std::move(listener);
    if (Options.IsReady)
        Open(std::move(configuration));
}

std::vector<StoreProduct> LocalStore::AllProducts() const
{
    std::vector<StoreProduct> products;
    for (const auto& [id, product] : _products)
        products.push_back(product);
    return products;
}

StoreProduct LocalStore::CreateProduct(const std::string& id, ProductType type) const
{
    StoreProduct product;
    product.Id = product.StoreSpecificId = id;
    product.Type = type;
    product.HasOpenPurchase = _ledger.HasOpenPurchase(id);
    const double* price = Options.MoreProducts.Contains(id) ? Options.MoreProducts.Find(id) : _prices.Find(id);
    if (!price || *price <= 0)
        return product;
    product.IsAvailableToPurchase = true;
    product.LocalizedPrice = *price;
    product.CurrencyCode = "EUR";
    return product;
}

Task<> LocalStore::Open(StoreConfiguration configuration)
{
    co_await Wait::NextFrame();
    if (!_module)
        _module = std::dynamic_pointer_cast<LocalStoreModule>(configuration.Module);
    for (const auto& [id, type] : configuration.Products)
        if (!_products.Contains(id))
            _products.Add(id, CreateProduct(id, type));
    for (auto& [id, product] : _products)
        if (product.IsAvailableToPurchase)
            product.LocalizedPriceText = EuroText(product.LocalizedPrice, configuration.Language);
    if (!_listener)
        co_return;
    if (!_module)
        co_return _listener->OnInitializeFailed(InitializationFailureReason::PurchasingUnavailable, "unknown module");
    _listener->OnInitialized(*this, *_module);

    const size_t count = _ledger.Entries().size();
    const auto isDue = [this](size_t i)
    { return !_ledger.Entries()[i].IsFinished && !_delayed.contains(_ledger.Entries()[i].TransactionId); };
    for (size_t i = 0; i < count; ++i)
    {
        if (!isDue(i))
            continue;
        co_await Wait::NextFrame();
        // Another initialisation may have delivered it in the meantime.
        if (isDue(i))
            Deliver(StoreLedger::Entry(_ledger.Entries()[i]));
    }
}

Task<> LocalStore::Purchase(std::string id)
{
    const bool isOpen = _ledger.HasOpenPurchase(id);
    const bool isOwned = _products.At(id).Type == ProductType::NonConsumable && _ledger.WasBought(id);
    if (!isOpen && !isOwned)
        co_return co_await AskPlayer(id);

    co_await Wait::NextFrame();
    if (isOpen)
        Fail(id, StoreFailureReason::ExistingPurchasePending);
    else if (const auto purchase = Charge(id))
        Deliver(*purchase);
    else
        Fail(id, StoreFailureReason::PurchasingUnavailable);
}

Task<> LocalStore::AskPlayer(std::string id)
{
    const auto purchase = std::make_shared<std::optional<StoreLedger::Entry>>();
    const Callback<> charge(this, [id, purchase](LocalStore& self) { *purchase = self.Charge(id); });
    const PaymentAnswer answer = co_await _presenter.Ask(_products.At(id), charge);

    if (answer == PaymentAnswer::Cancel)
        Fail(id, StoreFailureReason::UserCancelled);
    else if (answer == PaymentAnswer::Decline)
        Fail(id, StoreFailureReason::PaymentDeclined);
    else if (!*purchase)
        Fail(id, StoreFailureReason::PurchasingUnavailable);
    else if (answer == PaymentAnswer::Pay)
        Deliver(**purchase);
    else
    {
        _delayed.insert((*purchase)->TransactionId);
        Fail(id, StoreFailureReason::Unknown);
    }
}

std::optional<StoreLedger::Entry> LocalStore::Charge(const std::string& id)
{
    std::optional<StoreLedger::Entry> purchase;
    Guarded("store ledger", [&] { purchase = _ledger.AddPaidPurchase(id); });
    UpdateHasOpenPurchase(id);
    return purchase;
}

void LocalStore::Deliver(const StoreLedger::Entry& purchase)
{
    const StoreProduct* known = _products.Find(purchase.Product);
    StoreProduct product = known ? *known : CreateProduct(purchase.Product, ProductType::Consumable);
    product.TransactionId = purchase.TransactionId;
    product.Receipt = _module->ReceiptOf(purchase);
    Guarded(
        "purchase",
        [&]
        {
            if (_listener && _listener->ProcessPurchase(product) == PurchaseProcessingResult::Complete)
                _ledger.MarkFinished(purchase.TransactionId);
        });
    UpdateHasOpenPurchase(purchase.Product);
}

void LocalStore::Fail(const std::string& id, StoreFailureReason reason)
{
    if (_listener)
        _listener->OnPurchaseFailed(StoreProduct(_products.At(id)), {reason, ""});
}

void LocalStore::UpdateHasOpenPurchase(const std::string& id)
{
    if (StoreProduct* product = _products.Find(id))
        product->HasOpenPurchase = _ledger.HasOpenPurchase(id);
}
