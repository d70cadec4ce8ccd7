#include "game/store/purchases/PurchaseReports.h"

#include "base/text/Numbers.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/PurchaseReport.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/purchases/PurchaseHelper.h"

void PurchaseReports::ReportClick(const std::string& consoleId)
{
    _analytics.TrackBuyProduct(consoleId);
}

void PurchaseReports::ReportSaleClick(const std::string& consoleId)
{
    _analytics.TrackBuySaleProduct(consoleId);
}

void PurchaseReports::ReportStarted(const StoreProduct& product, const std::string& place)
{
    if (const IPurchasingInfoProxy* offer = FirstOfferOf(product))
        _bi.SendIapStartedEvent(Describe(product, offer), place);
}

void PurchaseReports::ReportCompleted(
    const StoreProduct& product, const IPurchasingInfoProxy* offer, const std::string& place)
{
    _analytics.TrackIAP(Describe(product, offer), place);
    if (const IPurchasingInfoProxy* first = FirstOfferOf(product))
        _bi.SendIapCompleteEvent(Describe(product, first), place);
}

void PurchaseReports::ReportCoins(const std::string& consoleId, int coins)
{
    _analytics.TrackIAPCoins(consoleId, coins);
}

void PurchaseReports::ReportFailed(const StoreProduct& product, const std::string& place, StoreFailureReason reason)
{
    _analytics.TrackBuyProductFailed(reason);
    if (const IPurchasingInfoProxy* offer = FirstOfferOf(product))
        _bi.SendIapFailedEvent(Describe(product, offer), place, reason);
}

const IPurchasingInfoProxy* PurchaseReports::FirstOfferOf(const StoreProduct& product) const
{
    for (const OfferPtr& offer : _economy.AllPaymentConfigs())
        if (offer->ProductId() == product.Id)
            return offer.get();
    return nullptr;
}

PurchaseReport PurchaseReports::Describe(const StoreProduct& product, const IPurchasingInfoProxy* offer) const
{
    PurchaseReport report;
    report.StoreId = product.Id;
    report.LocalPrice = NumberText(product.LocalizedPrice);
    report.Currency = product.CurrencyCode;
    report.Receipt = product.Receipt;
    report.OrderId = PurchaseHelper::GetOrderId(product, _system).value_or("");
    report.IsWebShop = _system == IapSystemType::Xsolla;
    report.HasOffer = offer;
    if (!offer)
        return report;
    report.ProductType = offer->Type();
    report.PriceUsd = offer->TryGetPaymentConfig(PaymentConfigType::Current)->PriceUSD;
    if (const PaymentConfig* old = offer->TryGetPaymentConfig(PaymentConfigType::Old))
        report.OldPriceUsd = old->PriceUSD;
    return report;
}
