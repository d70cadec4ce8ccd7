#include "base/hashes/Hashes.h"
#include "base/json/Json.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Split.h"
#include "FrameFixture.h"
#include "game/store/activities/ActivitiesSlotsData.h"
#include "game/store/offers/PaymentConfigProxy.h"
#include "game/store/promotions/PromotionProviders.h"
#include "game/store/purchases/frameworks/XsollaUserIdExtractor.h"
#include "game/store/purchases/IAPMainRemoteConfig.h"
#include "game/store/purchases/PurchaseHelper.h"
#include "services/store/StoreService.h"

#include <gtest/gtest.h>
#include <thread>

namespace
{

std::string TokenWith(const std::string& payload)
{
    return "head." + Replace(Replace(Replace(ToBase64(payload), "+", "-"), "/", "_"), "=", "") + ".tail";
}

// Answers on another thread.
struct ScriptedWebShop : IExtensionProvider, IWebShopExtension
{
    IWebShopExtension* WebShopExtension() override { return this; }
    void RequestAccessToken(Handler onSuccess, Handler onError) override
    {
        std::thread(IsRefusing ? onError : onSuccess, Answer).join();
    }

    bool IsRefusing = false;
    std::string Answer;
};

class WebShopUserTest : public FrameFixture
{
protected:
    ~WebShopUserTest() override { ExceptionLog::Clear(); }

    XsollaUserIdRequestResult Ask(std::string answer, bool isRefusing = false)
    {
        ScriptedWebShop shop;
        shop.IsRefusing = isRefusing;
        shop.Answer = std::move(answer);
        const auto task = XsollaUserIdExtractor::GetUserIdAsync(shop);
        EXPECT_FALSE(task.IsEnded());
        Step();
        return task.Result();
    }
};
}

TEST(PurchaseRulesTest, OffersAreTheSameByTheirCurrentProductOrElseByThatOfTheirVideos)
{
    const PaymentConfigProxy small("a", {{PaymentConfigType::Current, {"small"}}, {PaymentConfigType::Old, {"large"}}});
    const PaymentConfigProxy large("a", {{PaymentConfigType::Current, {"large"}}});
    const PaymentConfigProxy both("b", {{PaymentConfigType::Current, {"small"}}, {PaymentConfigType::Rewarded, {}}});
    const PaymentConfigProxy priceless("a", {});
    EXPECT_TRUE(small.IsEqual(both));
    EXPECT_FALSE(small.IsEqual(large));
    EXPECT_TRUE(both.IsEqual(SimpleRewardedPurchasingInfoProxy("c")));
    EXPECT_FALSE(small.IsEqual(SimpleRewardedPurchasingInfoProxy("a")));
    EXPECT_FALSE(priceless.IsEqual(priceless));
}

TEST(PurchaseRulesTest, TheSaleOfABundleCrossesItsPriceOutAndLeavesItsGroup)
{
    BundleSaleConfig sale;
    sale.Id = "sale";
    sale.Group = "group";
    sale.DiscountPaymentConfig = {{PaymentConfigType::Current, {"cheap"}}, {PaymentConfigType::Old, {"invented"}}};
    const StoreBundleConfig bundle{
        .OfferId = "bundle",
        .PaymentConfig = {{PaymentConfigType::Current, {"usual"}}},
        .Containers = {{ContainerItemType::Coins, 7}}};
    const DiscountOfferDialogConfigProvider offer(sale, bundle);
    EXPECT_EQ(offer.OfferId() + " " + offer.ProductId(), "bundle cheap");
    EXPECT_EQ(offer.TryGetPaymentConfig(PaymentConfigType::Old)->ConsoleId, "usual");
    EXPECT_EQ(offer.AmountOf(ContainerItemType::Coins), 7);
    EXPECT_EQ(offer.PromotionGroup(), "");
}

TEST(PurchaseRulesTest, OnlyTheEntryOfACountrySwitchesPurchasesOff)
{
    EXPECT_EQ(IAPMainConfig().SystemFor("DE"), IapSystemType::StoreIap);
    const IAPMainConfig config{
        {IapSystemType::Xsolla}, {{"de", {IapSystemType::StoreIap}}, {"aq", {IapSystemType::None}}}};
    EXPECT_EQ(config.SystemFor(""), IapSystemType::Xsolla);
    EXPECT_EQ(config.SystemFor("DE"), IapSystemType::StoreIap);
    EXPECT_EQ(config.SystemFor("aq"), IapSystemType::None);
}

TEST(PurchaseRulesTest, EachSystemHasItsOrderIdInAnotherPlaceOfTheReceipt)
{
    const auto around = [](const char* name, const std::string& text)
    {
        Json outer = Json::Object();
        outer.Set(name, text);
        return outer.Write();
    };
    const struct
    {
        std::optional<IapSystemType> System;
        std::string Payload;
        std::optional<std::string> OrderId;
    } cases[] = {
        {IapSystemType::StoreIap, around("json", R"({"orderId":"A.1"})"), "A.1"},
        {IapSystemType::StoreIap, around("json", R"({"orderId":"0"})"), "transaction"},
        {IapSystemType::StoreIap, R"({"orderId":"A.1"})", {}},
        {IapSystemType::Xsolla, R"({"orderId":77})", "77"},
        {IapSystemType::Xsolla, R"({"orderId":""})", "transaction"},
        {IapSystemType::Xsolla, "{}", {}},
        {IapSystemType::Xsolla, "no document", {}},
        {{}, R"({"orderId":"A.1"})", {}}};
    for (const auto& [system, payload, orderId] : cases)
    {
        const StoreProduct product{.Receipt = around("Payload", payload), .TransactionId = "transaction"};
        EXPECT_EQ(PurchaseHelper::GetOrderId(product, system), orderId) << payload;
    }
}

TEST(PurchaseRulesTest, ExtraSlotsFollowEachOtherAndAnEndlessSlotStays)
{
    ActivitiesSlotsData set{
        {{.Id = "once", .UseCount = 1}, {.Id = "endless", .IsEndless = true}},
        {{.Id = "once", .UseCount = 1, .RewardCount = 1},
         {.Id = "endless", .UseCount = 1, .RewardCount = 9},
         {.Id = "once", .UseCount = 1, .RewardCount = 2}}};
    for (const int reward : {0, 1, 2, 0})
    {
        const auto slots = set.GetActiveSlotsData();
        EXPECT_EQ(slots.at(0)->RewardCount, reward);
        EXPECT_EQ(slots.at(1)->RewardCount, 0);
        for (StoreActivitySlotData* slot : slots)
            slot->UseSlot();
    }
    EXPECT_EQ(set.GetCompletedSlotsCount(), 3);
}

TEST_F(WebShopUserTest, IsReadFromTheTokenOnTheMainThread)
{
    // User names whose lengths need different padding, and one with characters that are written differently in
    // addresses.
    for (const std::string user : {"a", "ab", "abc", "???~>>>"})
        EXPECT_EQ(Ask(TokenWith(R"({"sub":")" + user + R"("})")).UserId, user);
    const auto nobody = Ask(TokenWith("{}"));
    EXPECT_TRUE(nobody.IsSuccess && nobody.UserId.empty());
    EXPECT_EQ(ExceptionLog::Entries().size(), 0u);
}

TEST_F(WebShopUserTest, IsUndefinedAfterAFailureWhoseTextHoldsNoToken)
{
    EXPECT_EQ(Ask("refused", true).ErrorMessage, "refused");
    EXPECT_EQ(Ask("head.secre").ErrorMessage, "Illegal base64url string!");
    for (const std::string& token : {std::string("secret"), TokenWith("secret"), TokenWith(R"({"sub":["secret"]})")})
    {
        const auto result = Ask(token);
        EXPECT_FALSE(result.IsSuccess);
        EXPECT_EQ(result.UserId, "undefined");
    }
    EXPECT_EQ(ExceptionLog::Entries().size(), 5u);
    for (const std::string& entry : ExceptionLog::Entries())
        EXPECT_EQ(entry.find("secre"), std::string::npos) << entry;
}
