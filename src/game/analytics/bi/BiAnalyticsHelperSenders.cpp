#include "game/analytics/bi/BiAnalyticsHelper.h"

#include "base/math/Arithmetic.h"
#include "base/text/Letters.h"
#include "bi/BiEvents.h"
#include "bi/IBiAnalytics.h"
#include "game/analytics/bi/BiAnalyticsConsts.h"
#include "game/analytics/PurchaseReport.h"
#include "services/store/StoreFailureReason.h"

namespace
{
Bi::SourceTypes BiSourceTypeOf(const Json& parameters)
{
    return BiAnalyticsConsts::ConvertToBiSourceType(
        ParseEnum<CurrencySourceType>(parameters.At(BiAnalyticsConsts::BiParameterSourceType).AsText()));
}

void SendCurrencyIncomeEvent(
    Bi::BiEvents& events, Bi::CurrencyTypes currency, const Json& parameters, int count, int valueInCoins)
{
    const auto monetization =
        ParseEnum<CurrencyMonetizationType>(parameters.At(BiAnalyticsConsts::BiParameterMonetizationType).AsText());
    events.SendCurrencyIncome(
        BiSourceTypeOf(parameters), parameters.At(BiAnalyticsConsts::BiParameterSource).AsText(), currency,
        BiAnalyticsConsts::ConvertToBiMonetizationType(monetization), count, valueInCoins);
}

void SendCurrencyOutcomeEvent(
    Bi::BiEvents& events, Bi::CurrencyTypes currency, const Json& parameters, int count, int valueInCoins)
{
    events.SendCurrencyOutcome(
        BiSourceTypeOf(parameters), parameters.At(BiAnalyticsConsts::BiParameterSource).AsText(), currency, count,
        valueInCoins);
}
}

void BiAnalyticsHelper::SendLevelStarted(const LevelInfo& level)
{
    Send([&](Bi::BiEvents& events) { events.SendEvent("level_started", GetLevelStatedEventParameters(level)); });
}

void BiAnalyticsHelper::SendLevelCompleted(const LevelInfo& level)
{
    Send([&](Bi::BiEvents& events) { events.SendEvent("level_completed", GetLevelCompletedEventParameters(level)); });
}

void BiAnalyticsHelper::SendItemsIncomeEvent(ItemType type, int count, const Json& parameters)
{
    Send(
        [&](Bi::BiEvents& events)
        {
            const int value = ToInt(ConvertItemsToValueInCoins(type, count));
            SendCurrencyIncomeEvent(events, BiAnalyticsConsts::ConvertToBiCurrencyType(type), parameters, count, value);
        });
}

void BiAnalyticsHelper::SendItemsOutcomeEvent(ItemType type, int count, const Json& parameters)
{
    Send(
        [&](Bi::BiEvents& events)
        {
            const int value = ToInt(ConvertItemsToValueInCoins(type, count));
            SendCurrencyOutcomeEvent(
                events, BiAnalyticsConsts::ConvertToBiCurrencyType(type), parameters, count, value);
        });
}

void BiAnalyticsHelper::SendCoinsIncomeEvent(int count, const Json& parameters)
{
    Send([&](Bi::BiEvents& events)
         { SendCurrencyIncomeEvent(events, BiAnalyticsConsts::GetCoinsCurrency(), parameters, count, count); });
}

void BiAnalyticsHelper::SendCoinsOutcomeEvent(int count, const Json& parameters)
{
    Send([&](Bi::BiEvents& events)
         { SendCurrencyOutcomeEvent(events, BiAnalyticsConsts::GetCoinsCurrency(), parameters, count, count); });
}

void BiAnalyticsHelper::SendBiAnalyticsCurrencyEventsForRVHint(const std::string& source, ItemType type)
{
    const Json parameters = BuildIncomeParameters(source, CurrencySourceType::Core, CurrencyMonetizationType::Rewarded);
    SendItemsIncomeEvent(type, 1, parameters);
    SendItemsOutcomeEvent(type, 1, parameters);
}

void BiAnalyticsHelper::SendShopOpen(const std::string& placement, const std::string& withElements)
{
    Send([&](Bi::BiEvents& events) { events.SendShopOpen(placement, withElements); });
}

void BiAnalyticsHelper::SendIapStartedEvent(const PurchaseReport& purchase, const std::string& source)
{
    Send(
        [&](Bi::BiEvents& events)
        {
            if (const auto iap = CollectIapParameters(purchase, source))
                events.SendIapStarted(
                    iap->ProductId, iap->CurrencyCode, iap->CurrencyPrice, iap->Price, iap->Discount, iap->Location);
        });
}

void BiAnalyticsHelper::SendIapCompleteEvent(const PurchaseReport& purchase, const std::string& source)
{
    Send(
        [&](Bi::BiEvents& events)
        {
            const std::string receipt = purchase.IsWebShop ? HandleXsollaReceiptForBi(purchase) : purchase.Receipt;
            if (const auto iap = CollectIapParameters(purchase, source))
                events.SendIapPurchaseCompleted(
                    iap->ProductId, receipt, iap->CurrencyCode, iap->CurrencyPrice, iap->Price, iap->Discount,
                    iap->Location);
        });
}

void BiAnalyticsHelper::SendIapFailedEvent(
    const PurchaseReport& purchase, const std::string& source, StoreFailureReason reason)
{
    Send(
        [&](Bi::BiEvents& events)
        {
            if (const auto iap = CollectIapParameters(purchase, source))
                events.SendIapPurchaseFailed(
                    iap->ProductId, iap->CurrencyCode, iap->CurrencyPrice, iap->Price, iap->Discount, iap->Location,
                    ToLower(EnumName(reason)));
        });
}

void BiAnalyticsHelper::SendAdAvailable(
    const std::string& adType, const std::string& placement, const std::string& status)
{
    Send([&](Bi::BiEvents& events) { events.SendAdAvailable(adType, placement, status); });
}

void BiAnalyticsHelper::Send(const std::function<void(Bi::BiEvents&)>& send)
{
    if (Bi::BiEvents* events = _client.Events())
        _guard([&] { send(*events); });
}
