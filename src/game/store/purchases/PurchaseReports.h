#pragma once

#include "game/store/offers/IPurchasingInfoProxy.h"
#include "game/store/purchases/frameworks/IapSystemType.h"
#include "services/store/StoreService.h"

class AppAnalytics;
class BiAnalyticsHelper;
class EconomySettings;
struct PurchaseReport;

// Tells analytics of purchases, with what the store knows of the product and the catalogue of its offer.
class PurchaseReports : public Object
{
public:
    PurchaseReports(const EconomySettings& economy, AppAnalytics& analytics, BiAnalyticsHelper& bi)
        : _economy(economy),
          _analytics(analytics),
          _bi(bi)
    {
    }

    void SetIapSystem(IapSystemType system) { _system = system; }

    // For a tap on a buy button, whether or not it leads to a purchase.
    void ReportClick(const std::string& consoleId);
    void ReportSaleClick(const std::string& consoleId);

    void ReportStarted(const StoreProduct& product, const std::string& place);
    // The offer may be null.
    void ReportCompleted(const StoreProduct& product, const IPurchasingInfoProxy* offer, const std::string& place);
    void ReportCoins(const std::string& consoleId, int coins);
    void ReportFailed(const StoreProduct& product, const std::string& place, StoreFailureReason reason);

private:
    const IPurchasingInfoProxy* FirstOfferOf(const StoreProduct& product) const;
    PurchaseReport Describe(const StoreProduct& product, const IPurchasingInfoProxy* offer) const;

    const EconomySettings& _economy;
    AppAnalytics& _analytics;
    BiAnalyticsHelper& _bi;
    std::optional<IapSystemType> _system;
};
