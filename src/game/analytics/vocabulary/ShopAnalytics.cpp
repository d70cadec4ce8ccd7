#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/math/Arithmetic.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/PurchaseReport.h"
#include "game/levels/GameType.h"
#include "game/placements/DialogPlacementType.h"
#include "game/screens/RouterElementType.h"
#include "game/store/offers/GiftType.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/goods/ContainerItemType.h"
#include "services/store/StoreFailureReason.h"

namespace
{
const char* GetStoreOpenSource(GameType type)
{
    return type == GameType::Crossword ? "crossword_store_open" : "store_open";
}

PurchaserType PurchaserTypeOf(int spentCents)
{
    if (spentCents >= 20000)
        return PurchaserType::Whale;
    if (spentCents >= 5000)
        return PurchaserType::Dolphin;
    return spentCents > 0 ? PurchaserType::Minnow : PurchaserType::None;
}
}

void AppAnalytics::TrackStoreOpen(
    GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements)
{
    Guard(
        [&]
        {
            TrackEvent(GetStoreOpenSource(gameType));
            if (BiAnalyticsHelper* bi = FindBiHelper())
                bi->SendShopOpen(biAnalyticsPlacement, biWithElements);
        });
}

void AppAnalytics::TrackBuyProductFailed(StoreFailureReason reason)
{
    if (reason == StoreFailureReason::UserCancelled)
        TrackEvent("store_finish_buy_product", "status", "close");
    else
        TrackEvent("store_finish_buy_product", {{"status", AnalyticsMap{{"fail", EnumName(reason)}}}});
}

void AppAnalytics::TrackIAP(const PurchaseReport& purchase, const std::string& purchasePlace)
{
    Guard(
        [&]
        {
            TrackEvent("store_finish_buy_product", {{"id", purchase.StoreId}, {"status", "success"}});
            Send(AnalyticsCall::Purchase(purchase, purchasePlace));
            const float price = purchase.OldPriceUsd.value_or(purchase.PriceUsd);
            TrackPropertyCounter("number_of_purchases");
            TrackPropertyCounter("spend_total_usd", RoundToInt(price));
            auto& settings = Services().Get<AnalyticsPlayerSettings>();
            settings.SpendTotalUsd += RoundToInt(price * 100);
            TrackProperty("purchaser_type", EnumName(PurchaserTypeOf(settings.SpendTotalUsd)));
            if (purchase.ProductType == StoreProductType::Sale)
                TrackPropertyCounter("spend_sale_usd", RoundToInt(price));
        });
}

void AppAnalytics::TrackIAPCoins(const std::string& consoleId, int coinsCount)
{
    TrackCoinResourceSource(coinsCount, "purchase", consoleId);
}

void AppAnalytics::TrackXsollaPurchase(double revenue, const std::string& currency)
{
    Guard(
        [&]
        {
            if (!Services().Get<RemoteConfigService>().IsCheatPanelEnabled())
                TrackAppsFlyerEvent("xsolla_purchase", {{"af_revenue", revenue}, {"af_currency", currency}});
        });
}

void AppAnalytics::TrackShopMaximizeButtonClick(bool hasPromotion)
{
    TrackEvent("shop_maximize_button", {{"has_promotion", hasPromotion}});
}

void AppAnalytics::TrackShopGiftClick(GiftType type)
{
    TrackEvent("shop_gift_click", "type", EnumName(type));
}

void AppAnalytics::TrackOfferScreenOpenEvent(const std::string& offerId, DialogPlacementType placementType)
{
    TrackEvent("offer_screen_open", {{offerId, AnalyticsMap{{"placement", EnumName(placementType)}}}});
}

void AppAnalytics::TrackOfferScreenCloseEvent(const std::string& offerId, DialogPlacementType placementType)
{
    TrackEvent("offer_screen_close", {{offerId, AnalyticsMap{{"placement", EnumName(placementType)}}}});
}

void AppAnalytics::TrackOfferUsedEvent(const std::string& offerId, DialogPlacementType placementType, bool result)
{
    const AnalyticsMap outcome{{"result", result ? "success" : "failed"}};
    TrackEvent("offer_used", {{offerId, AnalyticsMap{{EnumName(placementType), outcome}}}});
}

void AppAnalytics::TrackShopActivitiesBlockClick(
    CurrencyMonetizationType monetizationType, RouterElementType placementType, ContainerItemType itemType,
    int totalLevel)
{
    TrackEvent(
        "shop_activities_block_click", {{"payment_type", EnumName(monetizationType)},
                                        {"placement", EnumName(placementType)},
                                        {"level", totalLevel},
                                        {"item", EnumName(itemType)}});
}
