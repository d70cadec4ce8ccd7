#include "game/rewards/inventory/InventoryController.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/ConfigurationFixture.h"

namespace
{
class InventoryTest : public ConfigurationFixture
{
protected:
    InventoryTest()
    {
        Install();
        Get<RecordedReports>();
    }

    InventoryController& Bag() { return Get<InventoryController>(); }
    void Deliver(const GoodsMap& goods) { Bag().DeliverShopGoods(goods, Source); }
    int Reported(const std::string& name) { return Get<RecordedReports>().Count(name); }

    const Json Source =
        BiAnalyticsHelper::BuildIncomeParameters("test", CurrencySourceType::Meta, CurrencyMonetizationType::Free);
};
}

TEST_F(InventoryTest, GoodsOfEveryKindTakeOneRoad)
{
    using enum ContainerItemType;
    Deliver({{Spins, 2}, {Nothing, 1}, {Deleted_SpinsCoins, 4}, {SpinsPurchased, 5}});
    EXPECT_EQ(Reported("hint_accumulation"), 0);
    Deliver({{Coins, 30}, {Hint_2, 3}, {Hint_4, 1}, {DisableAds, 1}});
    Deliver({{Coins, -50}, {DisableAds, 0}});

    EXPECT_EQ(Get<PlayerSettings>().CoinsCount, 30);
    EXPECT_TRUE(Get<PlayerSettings>().NoAds());
    EXPECT_EQ(
        Get<InventoryPlayerSettings>().StoreInventoryState(),
        R"({"Hint1":0,"Hint2":3,"Hint3":0,"Hint4":1,"FreeSpin":2,"PurchasedSpin":5})");
    EXPECT_EQ(Reported("items_change_Hint2"), 1);
    EXPECT_EQ(Reported("hint_accumulation"), 1);
    EXPECT_THROW(InventoryController::ConvertFromContainerItemType(Coins), RangeError);
}

TEST_F(InventoryTest, FreeSpinsAreNeverStoredBelowZero)
{
    Bag().UseItem(ItemType::Hint1, -3, Source);
    EXPECT_EQ(Bag().GetItemAmount(ItemType::Hint1), 0);

    Bag().UseItem(ItemType::FreeSpin, 1, Source);
    EXPECT_FALSE(Bag().HasItem(ItemType::FreeSpin));
    EXPECT_EQ(Get<InventoryPlayerSettings>().ItemFreeSpinAmount, 0);
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
}

TEST_F(InventoryTest, ARestoreLeavesWhatItDoesNotNameAndWhatWasBought)
{
    Deliver({{ContainerItemType::Hint_1, 4}, {ContainerItemType::SpinsPurchased, 5}});
    auto& settings = Get<InventoryPlayerSettings>();
    EXPECT_EQ(WriteRecord(settings.GetSnapshot()), R"({"Hint1":4,"Hint2":0,"Hint3":0,"Hint4":0,"FreeSpin":0})");

    settings.SetSnapshot({{"Hint2", 7}, {"PurchaseSpin", 0}});
    Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
    EXPECT_EQ(Bag().GetItemAmount(ItemType::Hint1), 4);
    EXPECT_EQ(Bag().GetItemAmount(ItemType::Hint2), 7);

    settings.RestoreInventoryState(R"({"Hint3":1})");
    EXPECT_EQ(settings.Amount(ItemType::Hint1), 0);
    EXPECT_EQ(settings.Amount(ItemType::PurchaseSpin), 5);
}
