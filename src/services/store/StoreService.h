#pragma once

#include "base/objects/Ref.h"
#include "services/store/ProductType.h"
#include "services/store/StoreFailureReason.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

ENUM(InitializationFailureReason, PurchasingUnavailable = 0, NoProductsAvailable = 1, AppNotKnown = 2)

// Something that the store sells. Receipt and TransactionId are set only while a purchase is being delivered.
struct StoreProduct
{
    std::string Id;
    std::string StoreSpecificId;
    ProductType Type = ProductType::Consumable;
    bool IsAvailableToPurchase = false;
    // The product is paid for, but the game has not finished the purchase yet.
    bool HasOpenPurchase = false;
    // The price as the player sees it, and as a number.
    std::string LocalizedPriceText;
    double LocalizedPrice = 0;
    std::string CurrencyCode;
    // Never to be logged.
    std::string Receipt;
    std::string TransactionId;
};

struct PurchaseFailureDescription
{
    StoreFailureReason Reason = StoreFailureReason::Unknown;
    std::string Message;
};

// Only Complete ends a purchase; a pending one is delivered again with the next initialisation.
enum class PurchaseProcessingResult
{
    Complete,
    Pending,
};

// An open store.
class IStoreController
{
public:
    virtual ~IStoreController() = default;

    // Null for a product that the game has not added.
    virtual const StoreProduct* FindProduct(const std::string& id) const = 0;
    virtual std::vector<StoreProduct> AllProducts() const = 0;
    // The listener is told how the purchase has ended, possibly only after the next start of the game.
    virtual void InitiatePurchase(const StoreProduct& product) = 0;
};

// What only the web shop can do.
class IWebShopExtension
{
public:
    using Handler = std::function<void(std::string)>;

    virtual ~IWebShopExtension() = default;

    // Calls exactly one of the two, on any thread: onSuccess with the token, or onError with the reason.
    virtual void RequestAccessToken(Handler onSuccess, Handler onError) = 0;
};

class IExtensionProvider
{
public:
    virtual ~IExtensionProvider() = default;

    // Null unless the store was opened with the web shop's module.
    virtual IWebShopExtension* WebShopExtension() = 0;
};

// Receives the store's answers on the main thread, and never during the call that has caused them.
class IStoreListener
{
public:
    virtual ~IStoreListener() = default;

    virtual void OnInitialized(IStoreController& controller, IExtensionProvider& extensions) = 0;
    // The message may be empty.
    virtual void OnInitializeFailed(InitializationFailureReason reason, const std::string& message) = 0;
    // An error counts as Pending.
    virtual PurchaseProcessingResult ProcessPurchase(const StoreProduct& product) = 0;
    virtual void OnPurchaseFailed(const StoreProduct& product, const PurchaseFailureDescription& description) = 0;
};

// The way in which the player pays: through the platform, or in the web shop.
class IPurchasingModule
{
public:
    virtual ~IPurchasingModule() = default;
};

enum class WebShopLogLevel
{
    Debug,
    Warning,
    Error,
    None,
};

// Identifies the game in the web shop.
struct WebShopClientSettings
{
    std::string ProjectId;
};

struct WebShopConfiguration
{
    WebShopClientSettings MainSettings;
    bool IsSandbox = false;
    WebShopLogLevel LogLevel = WebShopLogLevel::None;
};

// What the game wants to sell, and through which module. A product may be listed more than once.
struct StoreConfiguration
{
    struct Product
    {
        std::string Id;
        ProductType Type = ProductType::Consumable;
    };

    std::shared_ptr<IPurchasingModule> Module;
    std::vector<Product> Products;
    // The player's language, such as "de", for a store that cannot learn it from an account.
    std::string Language;
};

// Sells for real money.
class IStoreService
{
public:
    virtual ~IStoreService() = default;

    // The platform's own module. Always returns the same one.
    virtual std::shared_ptr<IPurchasingModule> StandardModule() = 0;
    virtual WebShopClientSettings WebShopSettings() const = 0;
    virtual std::shared_ptr<IPurchasingModule> BuildWebShopModule(const WebShopConfiguration& configuration) = 0;

    // May be called again with more products. The controller from the first call then knows them as well.
    virtual void Initialize(Ref<IStoreListener> listener, StoreConfiguration configuration) = 0;
};
