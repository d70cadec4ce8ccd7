#include "bi/BiEvents.h"

#include "bi/IBiAnalytics.h"
#include "bi/sessions/ICrashInfoSource.h"

#include <cmath>

namespace Bi
{
namespace
{
// JSON cannot express infinity or NaN, so such a price becomes null.
Json PriceValue(double price)
{
    return std::isfinite(price) ? Json(price) : Json();
}

void AddPrices(
    Json& data, const std::string& currencyCode, double currencyPrice, double price, int discount,
    const std::string& location)
{
    data.Set("currency", currencyCode);
    data.Set("price_in_currency", PriceValue(currencyPrice));
    data.Set("price_in_usd", PriceValue(price));
    data.Set("discount", discount);
    data.Set("location", location);
}

Json CurrencyData(SourceTypes sourceType, const std::string& sourceName, CurrencyTypes currency)
{
    Json data = Json::Object();
    data.Set("source_type", BiEventsEnums::ToString(sourceType));
    data.Set("source_name", sourceName);
    data.Set("currency", BiEventsEnums::ToString(currency));
    return data;
}
}

void BiEvents::SendEvent(const std::string& eventName, const Json& eventData)
{
    _analytics.SendEvent(eventName, eventData);
}

void BiEvents::SendAdAvailable(const std::string& adType, const std::string& placement, const std::string& status)
{
    Json data = Json::Object();
    data.Set(AdEventConsts::AdTypeParameter, adType);
    data.Set(AdEventConsts::AdPlacementParameter, placement);
    data.Set(AdEventConsts::AdStatusParameter, status);
    SendEvent(AdEventConsts::AdAvailableEvent, data);
}

void BiEvents::SendScreenChanged(bool manual, const std::string& screenFrom, const std::string& screenTo)
{
    Json data = Json::Object();
    data.Set("method", manual ? "manual" : "auto");
    data.Set("screen_from", screenFrom);
    data.Set("screen_to", screenTo);
    SendEvent(ScreenChangedEvent, data);
}

void BiEvents::SendProgressRestored(
    const std::string& previousAppsflyerId, const std::string& previousAppmetricaId, int progressRestorationLevelNumber)
{
    Json data = Json::Object();
    data.Set("previous_appsflyer_id", previousAppsflyerId);
    data.Set("previous_appmetrica_id", previousAppmetricaId);
    data.Set("progress_restoration_level_number", progressRestorationLevelNumber);
    SendEvent(ProgressRestoredEvent, data);
}

void BiEvents::SendCurrencyIncome(
    SourceTypes sourceType, const std::string& sourceName, CurrencyTypes currency, MonetizationTypes monetizationType,
    int amount, int valueInCoins)
{
    Json data = CurrencyData(sourceType, sourceName, currency);
    data.Set("monetization_type", BiEventsEnums::ToString(monetizationType));
    data.Set("amount", amount);
    data.Set("value_in_coins", valueInCoins);
    SendEvent(CurrencyIncomeEvent, data);
}

void BiEvents::SendCurrencyOutcome(
    SourceTypes sourceType, const std::string& sourceName, CurrencyTypes currency, int amount, int valueInCoins)
{
    Json data = CurrencyData(sourceType, sourceName, currency);
    data.Set("amount", amount);
    data.Set("value_in_coins", valueInCoins);
    SendEvent(CurrencyOutcomeEvent, data);
}

void BiEvents::SendShopOpen(const std::string& locationFrom, const std::string& withElements)
{
    Json data = Json::Object();
    data.Set("location_from", locationFrom);
    data.Set("with_elements", withElements);
    SendEvent(ShopOpenEvent, data);
}

void BiEvents::SendIapStarted(
    const std::string& productId, const std::string& currencyCode, double currencyPrice, double price, int discount,
    const std::string& location)
{
    Json data = Json::Object();
    data.Set("product_id", productId);
    AddPrices(data, currencyCode, currencyPrice, price, discount, location);
    SendEvent(IapStartedEvent, data);
}

void BiEvents::SendIapPurchaseFailed(
    const std::string& productId, const std::string& currencyCode, double currencyPrice, double price, int discount,
    const std::string& location, const std::string& reason)
{
    Json data = Json::Object();
    data.Set("product_id", productId);
    AddPrices(data, currencyCode, currencyPrice, price, discount, location);
    data.Set("reason", reason);
    SendEvent(IapPurchaseFailedEvent, data);
}

void BiEvents::SendIapPurchaseCompleted(
    const std::string& productId, const std::string& receipt, const std::string& currencyCode, double currencyPrice,
    double price, int discount, const std::string& location)
{
    Json data = Json::Object();
    data.Set("product_id", productId);
    data.Set("order_id", ParseReceipt(receipt).OrderId);
    AddPrices(data, currencyCode, currencyPrice, price, discount, location);
    SendEvent(IapPurchaseCompletedEvent, data);
}

ReceiptIds BiEvents::ParseReceipt(const std::string& receipt)
{
    ReceiptIds ids;
    try
    {
        const Json payload = Json::Parse(Json::Parse(receipt).At("Payload").AsText());
        const Json order = Json::Parse(payload.At("json").AsText());
        const auto textOf = [](const Json& value) { return value.IsText() ? value.AsText() : std::string(); };
        ids.OrderId = textOf(order.At("orderId"));
        ids.TransactionId = textOf(order.At("purchaseToken"));
    }
    catch (const std::exception&)
    {
        // The purchase is reported all the same.
    }
    return ids;
}

Json BiEvents::CreateCrashEntry(const CrashRecord& crash)
{
    Json entry = Json::Object();
    entry.Set(CrashEventConsts::CrashTypeParameter, crash.Type);
    entry.Set(CrashEventConsts::CrashDateParameter, crash.Date);
    entry.Set(CrashEventConsts::CrashSourceParameter, crash.Source);
    entry.Set(CrashEventConsts::CrashMessageParameter, crash.Message);
    entry.Set(CrashEventConsts::CrashStackTraceParameter, crash.StackTrace);
    entry.Set(CrashEventConsts::CrashBackgroundParameter, crash.Background);
    entry.Set(CrashEventConsts::CrashWasRestartParameter, crash.WasRelaunchedDueToAnr);
    return entry;
}

Json BiEvents::CreateCrashInfoEventData(const std::string& crashId, const std::vector<Json>& crashes)
{
    Json list = Json::Array();
    for (const Json& crash : crashes)
        list.Add(crash);
    Json info = Json::Object();
    info.Set(CrashEventConsts::CrashIdParameter, crashId);
    info.Set(CrashEventConsts::CrashesParameter, std::move(list));
    Json data = Json::Object();
    data.Set(CrashEventConsts::CrashInfoParameter, std::move(info));
    return data;
}
}
