#include "base/json/Records.h"
#include "engine/drawing/pictures/Pictures.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/resources/TextResources.h"
#include "game/cove/MainMenuFixture.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/store/activities/StoreActivitiesBlockRemoteConfig.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/texts/LocalizationUtils.h"

#include <map>

namespace
{
class StoreContentTest : public MainMenuFixture
{
protected:
    // Checks that all texts within this part exist in all languages.
    void ExpectAllLanguages(const Json& part, const std::string& document)
    {
        if (part.Find("en"))
        {
            for (const std::string_view locale : LocaleNames)
                EXPECT_TRUE(part.Find(locale)) << document << " lacks \"" << locale << "\": " << part.Write();
        }
        else if (part.IsObject())
            for (const JsonMember& member : part.Members())
                ExpectAllLanguages(member.Value, document);
        else if (part.IsArray())
            for (const Json& item : part.Items())
                ExpectAllLanguages(item, document);
    }
};
}

TEST_F(StoreContentTest, TheLocalStoreSellsEachProductOfOneOfferAtItsPrice)
{
    const auto prices = ReadRecord<OrderedMap<std::string, float>>(Get<TextResources>().LoadText("Configs/LocalStore"));
    std::map<std::string, const IPurchasingInfoProxy*> sellers;
    for (const OfferPtr& offer : Get<EconomySettings>().AllPaymentConfigs())
    {
        for (const auto& [type, payment] : offer->GetPaymentConfigs())
        {
            if (type == PaymentConfigType::Rewarded)
                continue;
            ASSERT_TRUE(prices.Contains(payment.ConsoleId)) << payment.ConsoleId;
            EXPECT_EQ(prices.At(payment.ConsoleId), payment.PriceUSD) << payment.ConsoleId;
        }
        if (!offer->ProductId().empty())
            EXPECT_EQ(sellers.emplace(offer->ProductId(), offer.get()).first->second, offer.get())
                << offer->ProductId();
    }
    for (const auto& [product, price] : prices)
        EXPECT_TRUE(sellers.contains(product)) << product;
}

TEST_F(StoreContentTest, EveryWeekdayHasAGiftWithItsChestAndEveryOfferItsPictureAndTexts)
{
    const StoreGiftsConfig& gifts = Get<StoreGiftsRemoteConfig>().GetConfigData();
    EXPECT_EQ(gifts.GiftsByDayOfWeek.size(), 7u);
    for (const GiftType type : gifts.GiftsByDayOfWeek)
        EXPECT_EQ(gifts.Gifts.At(type).Reward.ChestId, gifts.Gifts.At(type).Bundle.OfferId);

    const auto& economy = Get<EconomySettings>();
    for (const std::string& id : Get<StoreViewRemoteConfig>().GetConfigData().MinBundleList)
        EXPECT_TRUE(economy.TryGetBundleConfig([&](const auto& offer) { return offer.OfferId() == id; })) << id;
    for (const ShopOfferPtr& offer : economy.ShopItems())
    {
        const std::string icon = offer->GetView(Get<LocalizationUtils>()).Get(StoreBundlesViewHelper::BundleIconKey);
        EXPECT_TRUE(icon.empty() || Get<Pictures>().Has(icon)) << icon;
    }
    for (const std::string name :
         {"store_bundle_config", "store_gifts_config", "promotion_list_config", "shop_activities_block_config"})
        ExpectAllLanguages(Json::Parse(Get<TextResources>().LoadText("Configs/" + name)), name);
}

TEST_F(StoreContentTest, EveryPlacedPromotionExistsAndItsConditionCanBeAnswered)
{
    const auto promotions = Get<PromotionsDialogPlacementController>().PromotionConfigsList();
    for (const auto& [placement, entries] : Get<PromotionDialogsPlacementsRemoteConfig>().GetConfigData())
    {
        EXPECT_TRUE(TryParseEnum<DialogPlacementType>(placement)) << placement;
        for (const PlacementConfig& entry : entries)
        {
            EXPECT_EQ(std::ranges::count(promotions, entry.Id, &IPromotionDialogViewConfigProvider::PromotionId), 1)
                << entry.Id;
            for (const std::string& name : Condition(entry.Condition).GetArgumentNames())
                EXPECT_TRUE(Get<DialogPlacementsArgumentCollector>().HaveArgument(name) || name == "PreviousSaleId")
                    << name;
        }
    }
}
