#include "game/analytics/bi/BiAnalyticsHelper.h"

#include "base/math/Arithmetic.h"
#include "game/analytics/bi/BiAnalyticsConsts.h"
#include "game/analytics/PurchaseReport.h"
#include "kit/config/RemoteValues.h"
#include "kit/goods/GoodsData.h"
#include "kit/goods/ItemType.h"

namespace
{
// The value of a sea star and of a spin, as multiples of the value of a Hint1.
constexpr float Hin1ToHint4Factor = 0.42857143f;
constexpr float Hin1ToFreeSpinsFactor = 1.4257144f;
constexpr const char* ShopPlace = "main_shop";
}

Json BiAnalyticsHelper::BuildIncomeParameters(
    const std::string& source, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType)
{
    Json parameters = BuildOutcomeParameters(source, sourceType);
    parameters.Set(BiAnalyticsConsts::BiParameterMonetizationType, EnumName(monetizationType));
    return parameters;
}

Json BiAnalyticsHelper::BuildOutcomeParameters(const std::string& source, CurrencySourceType sourceType)
{
    Json parameters = Json::Object();
    parameters.Set(BiAnalyticsConsts::BiParameterSource, source);
    parameters.Set(BiAnalyticsConsts::BiParameterSourceType, EnumName(sourceType));
    return parameters;
}

float BiAnalyticsHelper::GetResourceCostInCurrency(ItemType type) const
{
    switch (type)
    {
    case ItemType::Hint1:
        return float(_config.EconomyCoinsPerHint());
    case ItemType::Hint2:
        return float(_config.EconomyCoinsPerOpenCharHint());
    case ItemType::Hint3:
        return float(_config.EconomyCoinsPerRandomHint());
    case ItemType::Hint4:
        return float(_config.EconomyCoinsPerHint()) * Hin1ToHint4Factor;
    case ItemType::FreeSpin:
    case ItemType::PurchaseSpin:
        return float(_config.EconomyCoinsPerHint()) * Hin1ToFreeSpinsFactor;
    default:
        return 0;
    }
}

float BiAnalyticsHelper::ConvertItemsToValueInCoins(ItemType type, int count) const
{
    return GetResourceCostInCurrency(type) * float(count);
}

std::string BiAnalyticsHelper::RemovePrefix(const std::string& id)
{
    for (const std::string_view prefix : {"wp_", "wp.", "com.brightwake.lanternharbor."})
        if (id.starts_with(prefix))
            return id.substr(prefix.size());
    return id;
}

std::string BiAnalyticsHelper::ConvertPlace(const std::string& place)
{
    return place == "shop" ? ShopPlace : place;
}

std::string BiAnalyticsHelper::GetAdAvailaleStatus(bool isPlacementReady, bool isControllerReady)
{
    if (isPlacementReady)
        return isControllerReady ? "Ready" : "AdNotReady";
    return isControllerReady ? "PlacementNotReady" : "PlacementAndAdNotReady";
}

std::optional<BiIapParameters> BiAnalyticsHelper::CollectIapParameters(
    const PurchaseReport& purchase, const std::string& source)
{
    if (!purchase.HasOffer)
        return std::nullopt;
    const float oldPrice = purchase.OldPriceUsd.value_or(0);
    return BiIapParameters{
        .ProductId = RemovePrefix(purchase.StoreId),
        .CurrencyCode = purchase.Currency,
        .CurrencyPrice = RoundToEven(double(purchase.LocalPriceMicros()) / 10'000) / 100,
        .Price = RoundToEven(double(purchase.PriceUsd) * 100) / 100,
        .Discount = oldPrice > purchase.PriceUsd ? RoundToInt((1 - purchase.PriceUsd / oldPrice) * 100) : 0,
        .Location = ConvertPlace(source)};
}

std::string BiAnalyticsHelper::HandleXsollaReceiptForBi(const PurchaseReport& purchase)
{
    const std::string orderId = purchase.OrderId.empty() ? "undefined" : purchase.OrderId;
    Json order = Json::Object();
    order.Set("orderId", orderId);
    order.Set("purchaseToken", orderId);
    try
    {
        Json receipt = Json::Parse(purchase.Receipt);
        Json payload = Json::Parse(receipt.At("Payload").AsText());
        payload.Set("json", order.Write());
        receipt.Set("Payload", payload.Write());
        return receipt.Write();
    }
    catch (const std::exception&)
    {
        return purchase.Receipt;
    }
}

Json ToAnalyticsParameters(const GoodsData& goods)
{
    return BiAnalyticsHelper::BuildIncomeParameters(
        BiAnalyticsHelper::RemovePrefix(goods.Source), goods.SourceType, CurrencyMonetizationType::Iap);
}
