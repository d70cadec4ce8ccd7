#include "game/store/purchases/PurchasesController.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "engine/frame/Wait.h"
#include "game/consent/ConsentPlayerSettings.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/purchases/frameworks/FrameworkFactory.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "game/store/purchases/IAPMainRemoteConfig.h"
#include "game/store/purchases/PurchaseReports.h"
#include "kit/application/Consts.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

PurchasesController::PurchasesController(
    IStoreService& store, const FrameworkFactory& frameworks, const IAPMainRemoteConfig& config,
    const ConsentPlayerSettings& consent, EconomySettings& economy, GoodsIssuer& issuer, PlayerSettings& player,
    PurchasesPlayerSettings& settings, PurchaseReports& reports, PurchaseFollowUp& followUp, GlobalEventManager& events)
    : _store(store),
      _frameworks(frameworks),
      _config(config),
      _consent(consent),
      _economy(economy),
      _issuer(issuer),
      _player(player),
      _settings(settings),
      _reports(reports),
      _followUp(followUp),
      _purchasingModulesProvider(store)
{
    economy.OnConfigsUpdated.Add(this, &PurchasesController::UpdateStoreController);
    events.OnLocaleChanged.Add(this, &PurchasesController::UpdateStoreController);
}

void PurchasesController::InitializePurchasing()
{
    _selectedIapSystem = _config.GetConfigData().SystemFor(_consent.StateUserLocation.Get().CountryCode);
    _reports.SetIapSystem(*_selectedIapSystem);
    _purchasingFramework = _frameworks.Create(*_selectedIapSystem);
    if (!_purchasingFramework)
        return;
    _purchasingFramework->Register(_purchasingModulesProvider);
    if (!IsInitialized())
        InitalizeInternal();
}

void PurchasesController::InitalizeInternal()
{
    StoreConfiguration configuration;
    configuration.Language = _player.LocaleName;
    configuration.Module =
        _purchasingModulesProvider.GetOrDefault(IapSystemTypeExtensions::ConvertToModuleId(*_selectedIapSystem));
    for (const OfferPtr& offer : _economy.AllPaymentConfigs())
        for (const auto& [type, payment] : offer->GetPaymentConfigs())
            if (!payment.ConsoleId.empty())
                configuration.Products.push_back({payment.ConsoleId, payment.ProductType});
    _store.Initialize(this, std::move(configuration));
}

// The store learns the products of a new catalogue, and another language, as soon as it is open and no purchase waits.
Task<> PurchasesController::UpdateStoreController()
{
    if (_isUpdatingStore)
        co_return;
    _isUpdatingStore = true;
    co_await Wait::Until([this] { return IsInitialized() && !_isPurchasingInited; });
    _isUpdatingStore = false;
    InitalizeInternal();
}

void PurchasesController::OnInitialized(IStoreController& controller, IExtensionProvider& extensions)
{
    const bool isFirst = !IsInitialized();
    if (isFirst)
    {
        Dbg::Log(Consts::IAPTag, "OnInitialized: PASS");
        _storeController = &controller;
    }
    // After the first time, only the prices are new.
    _economy.UpdatePrices(GetPriceList(), true);
    if (isFirst)
        _purchasingFramework->OnInitialized(controller, extensions);
}

void PurchasesController::OnInitializeFailed(InitializationFailureReason reason, const std::string& message)
{
    const char* format = message.empty() ? "OnInitializeFailed InitializationFailureReason:{0}"
                                         : "OnInitializeFailed InitializationFailureReason: {0} message: {1}";
    Dbg::Log(Consts::IAPTag, Format(format, reason, message));
}

std::vector<std::pair<std::string, std::string>> PurchasesController::GetPriceList() const
{
    EconomySettings::Prices prices;
    if (!_storeController)
        return prices;
    for (const StoreProduct& product : _storeController->AllProducts())
        if (!product.LocalizedPriceText.empty())
            prices.emplace_back(product.Id, product.LocalizedPriceText);
    return prices;
}

void PurchasesController::PrepareGoods(
    const std::string& productId, const GoodsMap& goods, const std::string& source, CurrencySourceType sourceType)
{
    _issuer.PrepareGoods(productId, goods, source, sourceType);
}

void PurchasesController::PrepareOnBuyAction(const std::string& productId, Callback<> action)
{
    _issuer.AddPreparedAction(productId, std::move(action));
}

void PurchasesController::BuySaleItem(const std::string& consoleId, bool fromSaleDialog)
{
    BuyProductId(consoleId, fromSaleDialog ? "sale_dialog" : "shop");
    _reports.ReportSaleClick(consoleId);
}

void PurchasesController::BuyItem(const std::string& consoleId, const std::string& purchasePlace)
{
    BuyProductId(consoleId, purchasePlace);
    _reports.ReportClick(consoleId);
}

void PurchasesController::BuyProductId(const std::string& consoleId, const std::string& place)
{
    _purchasePlace = place;
    std::optional<StoreFailureReason> refusal;
    try
    {
        refusal = TryStartPurchase(consoleId);
    }
    catch (const std::exception& error)
    {
        Dbg::Log(Consts::IAPTag, std::string("BuyProductID: FAIL. Exception during purchase. ") + error.what());
        refusal = StoreFailureReason::Unknown;
    }
    if (!refusal)
        return;
    _issuer.PutBackEarlierGoods(consoleId);
    OnPurchaseFailedEvent(*refusal);
}

bool PurchasesController::IsOwned(const std::string& consoleId) const
{
    const std::optional<GoodsData> goods = _issuer.TryGetPreparedGoods(consoleId);
    return _player.NoAds() && goods && goods->Goods.Count() == 1 &&
           goods->Goods.Contains(ContainerItemType::DisableAds);
}

std::optional<StoreFailureReason> PurchasesController::TryStartPurchase(const std::string& consoleId)
{
    if (!IsInitialized())
    {
        Dbg::Log(Consts::IAPTag, "BuyProductID FAIL. Not initialized.");
        return StoreFailureReason::Unknown;
    }
    const StoreProduct* product = _storeController->FindProduct(consoleId);
    if (!product || !product->IsAvailableToPurchase)
    {
        Dbg::Log(
            Consts::IAPTag,
            "BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
        return StoreFailureReason::ProductUnavailable;
    }
    if (IsOwned(consoleId))
    {
        Dbg::Log(Consts::IAPTag, "BuyProductID: FAIL. The player has all that it gives");
        return StoreFailureReason::ProductUnavailable;
    }
    // The store will refuse, because an earlier purchase is still open. Its goods are paid for, so they must be back
    // before anything is saved.
    if (product->HasOpenPurchase)
        _issuer.PutBackEarlierGoods(consoleId);

    Dbg::Log(Consts::IAPTag, Format("Purchasing product asychronously: '{0}'", product->Id));
    _reports.ReportStarted(*product, _purchasePlace);
    _storeController->InitiatePurchase(*product);
    _isPurchasingInited = true;
    _startedOffer = FindOffer(consoleId);
    return {};
}
