#include "engine/journeys/GeneralJourneyFunctions.h"
#include "game/analytics/AnalyticsFixture.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/bi/GameStateProperties.h"
#include "game/analytics/PurchaseReport.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/levels/LevelInfo.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/config/RemoteValues.h"
#include "services/store/StoreFailureReason.h"

namespace
{
class BiEventsOfTheGameTest : public AnalyticsFixture
{
protected:
    BiEventsOfTheGameTest()
    {
        AddGeneralJourneyFunctions(_functions, {});
        World.AddJourneyFunctions(_functions);
        Start();
    }

    BiAnalyticsHelper& Helper() { return Get<BiAnalyticsHelper>(); }
    Json Call(const std::string& function, const std::vector<Json>& arguments = {})
    {
        return _functions.All().at(function)(Player.Services(), arguments);
    }
    // The parameters of the newest event with this name.
    std::string Sent(const char* name) { return Call("biReports", {name}).Items().back().Write(); }

    int CountLevelClocks()
    {
        return int(std::ranges::count_if(
            Get<Preferences>().Values(),
            [](const auto& saved) { return saved.first.find("_LevelPlayTime_") != std::string::npos; }));
    }
    void StayAway()
    {
        Player.SetPaused(true);
        Player.SetPaused(false);
    }

private:
    JourneyFunctions _functions;
};
}

TEST_F(BiEventsOfTheGameTest, ItemsAreWorthCoins)
{
    const int worth = int(Get<RemoteValues>().EconomyCoinsPerHint() * 3 * 3 / 7.f + 0.001f);
    Analytics().TrackItemsChangeEvent(
        ItemType::Hint4, 3,
        BiAnalyticsHelper::BuildIncomeParameters("gift", CurrencySourceType::Offer, CurrencyMonetizationType::Coins));
    EXPECT_EQ(
        Sent("currency_income"),
        R"({"source_type":"offers","source_name":"gift","currency":"auto_opener","monetization_type":"free","amount":3,)"
        R"("value_in_coins":)" +
            std::to_string(worth) + "}");
    Analytics().TrackCoinsChangeEvent(
        -30, 0, BiAnalyticsHelper::BuildOutcomeParameters("hint", CurrencySourceType::Core));
    EXPECT_EQ(
        Sent("currency_outcome"),
        R"({"source_type":"core","source_name":"hint","currency":"coins","amount":30,"value_in_coins":30})");
}

TEST_F(BiEventsOfTheGameTest, APurchaseNamesItsOrderAndItsDiscount)
{
    PurchaseReport purchase{"wp_coins_1", StoreProductType::Coins, "4.025",   "EUR", 3.99f,
                            7.99f,        R"({"Payload":"{}"})",   "order-7", true};
    Helper().SendIapCompleteEvent(purchase, "shop");
    EXPECT_EQ(
        Sent("iap_purchase_completed"),
        R"({"product_id":"coins_1","order_id":"order-7","currency":"EUR","price_in_currency":4.02,"price_in_usd":3.99,)"
        R"("discount":50,"location":"main_shop"})");
    Helper().SendIapFailedEvent(purchase, "offer", StoreFailureReason::UserCancelled);
    EXPECT_EQ(Json::Parse(Sent("iap_purchase_failed")).At("reason").AsText(), "usercancelled");

    purchase.Receipt = "unreadable";
    EXPECT_EQ(BiAnalyticsHelper::HandleXsollaReceiptForBi(purchase), "unreadable");
    purchase.HasOffer = false;
    Helper().SendIapStartedEvent(purchase, "shop");
    EXPECT_TRUE(Call("biReports", {"iap_started"}).Items().empty());
}

TEST_F(BiEventsOfTheGameTest, ALevelTellsOfItsEventAndItsChangedWords)
{
    LevelInfo& level = *Get<GameLevelController>().Level();
    level.Characters = U"tär";
    level.Words = {"art", "rat"};
    level.WordInfos()[0]->Characters[0]->EventMechanicType = EventMechanicType::FakeContest;
    level.ExtraData() = {
        .LevelId = "7",
        .OpenCount = 2,
        .EventMechanic = EventMechanicType::FakeContest,
        .LevelMechanic = EventMechanicType::Octopus,
        .PlayTime = 12.5f,
        .CollectedEventItems = 5,
        .IsPostProcessEnabled = true,
        .OriginalWordsCount = 1,
        .AddedWords = {"rat"}};
    EXPECT_EQ(
        Helper().GetLevelStatedEventParameters(level).Write(),
        R"({"chain":"common","chain_level_number":0,"level_id":"7","line_levels_id":"pack_id.null","open_number":2,)"
        R"("pattern":"RTÄ","total_words":2,"active_event":"regatta","event_objects":1,"mechanics":"octopus",)"
        R"("is_modifiable":true,"added_word":["rat"],"removed_word":[],"original_word_count":1})");
    const Json completed = Helper().GetLevelCompletedEventParameters(level);
    EXPECT_EQ(completed.At("event_objects").AsInt(), 5);
    EXPECT_EQ(completed.At("complete_time").AsInt(), 12);
}

TEST_F(BiEventsOfTheGameTest, TheStateIsReadWhenARecordIsFormed)
{
    const Bi::Properties properties = Get<GameStateProperties>().CreateAll();
    Get<InventoryPlayerSettings>().SetAmount(ItemType::Hint2, 4);
    Get<InventoryPlayerSettings>().SetAmount(ItemType::FreeSpin, 2);
    Get<InventoryPlayerSettings>().SetAmount(ItemType::PurchaseSpin, 3);
    Get<Preferences>().SetString("_LocaleName", "pt");
    Get<SegmentationPlayerSettings>().SetSegment("pt", SkillSegmentType::Middle);
    Json state = Json::Object();
    for (const auto& property : properties)
        property->Fill(state);
    EXPECT_EQ(
        state.Write(), R"({"coins_balance":350,"hint_open_first_letter_balance":0,"hint_open_any_letter_balance":4,)"
                       R"("hint_open_several_letters_balance":0,"auto_openers_balance":0,"spins":5,"skill_points":0,)"
                       R"("language":"pt-pt","level_number":0,"chosen_skill_level":"middle"})");
}

TEST_F(BiEventsOfTheGameTest, NoClockRunsForALevelThatIsOver)
{
    StayAway();
    EXPECT_EQ(CountLevelClocks(), 1);
    Call("solve");
    while (Call("biReports", {"level_completed"}).Items().empty())
        Player.RunFrame();
    StayAway();
    StayAway();
    EXPECT_EQ(CountLevelClocks(), 0);
}
