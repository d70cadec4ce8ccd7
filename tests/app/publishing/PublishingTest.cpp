#include "app/publishing/PrepareTextToPublish.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "cloud/ServerProcess.h"
#include "cloud/TestDatabase.h"
#include "cloud/WireClient.h"

#include <gmock/gmock.h>

namespace
{
constexpr const char* SpringPlacement =
    R"({"version":"9","config":{"MainScreen":[{"Id":"spring","Condition":"[IapOffer:tulips] == 0"}]}})";

std::string SpringSale(const std::string& product, const std::string& price, const std::string& coins = "900")
{
    return R"({"version":"9","config":{"DiscountOffers":[{"Id":"spring","OfferId":"tulips","OfferTimerMin":2880,)"
           R"("Containers":{"Coins":)" +
           coins + R"(},"PaymentConfig":{"Current":{"ConsoleId":")" + product + R"(","PriceUSD":)" + price + "}}}]}}";
}
}

// Runs the operator's commands while a server is running, with the real programs of both server and game.
class PublishingTest : public testing::TestWithParam<std::string>
{
protected:
    void SetUp() override
    {
        const std::string database = GetParam() == "Postgres" ? NewPostgresSchema() : "";
        if (GetParam() == "Postgres" && database.empty())
            GTEST_SKIP() << "./test starts the database for this";
        if (!database.empty())
            _dataOptions.insert(_dataOptions.end(), {"--database", database});
    }

    std::vector<std::string> WithDataOptions(std::vector<std::string> more) const
    {
        more.insert(more.end(), _dataOptions.begin(), _dataOptions.end());
        return more;
    }

    // Returns the command's exit status, followed by what it prints.
    std::string Set(const std::string& key, const std::string& text)
    {
        WriteWholeFile(_folder.Path() / "value", text);
        return RunCommand({"--set", key, _folder.Path() / "value"});
    }
    std::string RunCommand(std::vector<std::string> command) const
    {
        ServerProcess server(WithDataOptions(std::move(command)));
        return std::to_string(server.End(0)) + " " + server.FirstLine;
    }
    // What all games receive; null before anything was published.
    static Json Published(WireClient& player)
    {
        return Json::Parse(player.Ask("get", "", R"({"path":"config/values"})").Body).At("body");
    }

private:
    TemporaryFolder _folder;
    std::vector<std::string> _dataOptions{"--data", _folder.Path()};
};
INSTANTIATE_TEST_SUITE_P(
    App, PublishingTest, testing::Values("Sqlite", "Postgres"), [](auto test) { return test.param; });

// What is refused does not depend on the database.
class PublishingRefusalTest : public PublishingTest
{
};
INSTANTIATE_TEST_SUITE_P(App, PublishingRefusalTest, testing::Values("Sqlite"));

TEST_P(PublishingRefusalTest, NamesTheReasonAndPublishesNothing)
{
    ServerProcess server(WithDataOptions({"--listen", "127.0.0.1:0", "--plain"}));
    for (const auto& [key, text, words] : {
             std::tuple{"no_such_key", std::string("1"), "knows no"},
             {"rating_combo", "{", "not valid JSON"},
             {"rating_combo", R"({"config":[1,2]})", "version"},
             {"rating_combo", R"({"version":"9"})", "config"},
             {"rating_combo", R"({"version":"9","config":"many"})", "cannot use"},
             {"teams_config",
              R"({"version":"9","config":{"max_members_count":7,"help_request_item_count":1,"max_member":7}})",
              "max_member"},
             {"economy_coins_per_hint", "dear", "dear"},
             {"economy_coins_per_hint", "0", "0 is not 1 or more"},
             {"Ruvuvovod_name_change", "Calendar", "no text Calendar"},
             {"main_menu_dialogs", R"({"version":"9","config":["Promotions"]})", "Promotions"},
             {"dialogs_placements_config", R"({"version":"9","config":{"MainMenu":[]}})", "MainMenu"},
             {"dialogs_placements_config",
              R"({"version":"9","config":{"MainScreen":[{"Id":"WelcomeGift","Condition":""}]}})",
              "no dialog WelcomeGift"},
             {"dialogs_placements_config",
              R"({"version":"9","config":{"MainScreen":[{"Id":"ActivityDialog","Condition":"[AppOpenCont] > 1"}]}})",
              "ActivityDialog: Argument [AppOpenCont] is absent"},
             {"dialogs_placements_config",
              R"({"version":"9","config":{"MainScreen":[{"Id":"ActivityDialog","Condition":)"
              R"("[IsDialogShown:SaveProgressDialog] == false && [IsDialogShown:SaveProgress] == false"}]}})",
              "Argument [IsDialogShown:SaveProgress] is absent"},
             {"promotion_placements_config",
              R"({"version":"9","config":{"ShopWindow":[{"Id":"sale_start","Condition":"[PreviousSaleId] == 'x' &&)"
              R"( [IapOffer:coins_1] == 0 && [ItemsCount:Hint9] == 0"}]}})",
              "sale_start: Argument [ItemsCount:Hint9] is absent"},
             {"promotion_placements_config",
              R"({"version":"9","config":{"ShopWindow":[{"Id":"sale_start","Condition":)"
              R"("[SaleShowInterval]  >= 72 && [IsAdsEnabled] == true"}]}})",
              "\"[SaleShowInterval]  >= 72\" is not one comparison"},
             {"promotion_placements_config", SpringPlacement, "no spring among the promotions"},
             {"promotion_list_config", SpringSale("coins_1", "0.99"), "coins_1 and tulips have the same product"},
             {"promotion_list_config", SpringSale("winter_gift", "1.99", "-900"), "tulips gives nothing"},
             {"hint_usages_config", R"({"version":"9","config":{"Hint1":{"baseMode":"first_leter"}}})",
              "no first_leter among the modes"},
             {"store_bundle_config",
              R"({"version":"9","config":[{"OfferId":"spring","Type":"Coins","Containers":{"Coins":9},)"
              R"("PaymentConfig":{"Current":{"ConsoleId":"coins_1","PriceUSD":0.5}}}]})",
              "does not sell coins_1 for 0.5"},
             {"event_machine_config",
              R"({"version":"9","config":{"weeks_cycle":1,"events":{"FakeContest":{"type":"Cyclical","mechanic_type":)"
              R"("Event","event_time":54,"event_start_day_cyclical":[0],"event_show_week_cyclical":[1],)"
              R"("event_show_month":[1]}}}})",
              "would never run"},
             {"event_machine_config",
              R"({"version":"9","config":{"weeks_cycle":1,"events":{"FakeContest":{"type":"Single","mechanic_type":)"
              R"("Event","event_start_first_show_single":["09.03"],"event_finish_date":["15.03"]}}}})",
              "would never run"},
             {"event_machine_config",
              R"({"version":"9","config":{"weeks_cycle":1,"events":{"FakeContest":{"type":"Single","mechanic_type":)"
              R"("Event","event_start_first_show_single":["09.03"],"event_start_days_single":5,)"
              R"("event_finish_date":["15.03"]}}}})",
              "event_post_duration_hours"},
             {"local_notifications_config",
              R"({"version":"9","config":{"Notifications":{"sale":{"Info":{"ConfiguratorId":"notification_base",)"
              R"("ShowLockTime":"20:00"}}}}})",
              "no 20:00 among the times"},
             {"local_notifications_config",
              R"({"version":"9","config":{"Notifications":{"sale":{"Info":{"ConfiguratorId":"notification_base",)"
              R"("ShowLockTime":"20:00:00"},"View":{"TitleKey":"Big sale"}}}}})",
              "no Big sale"},
             {"select_main_level_lua_script", "function (", "cannot use"},
             {"select_daily_level_lua_script", "function getNextLevel() return '' end", "getNextLevelId()"},
             {"select_daily_level_lua_script", "function getNextLevelId() while true do end end", "took too long"},
             {"select_daily_level_lua_script",
              "function getNextLevelId() for i = 1, 2e5 do t = {t} end while true do end end", "took too long"},
             {"select_notification_lua_script", "function getDay_1() return 'next_level' end", "getDay_1_0()"},
         })
        EXPECT_THAT(Set(key, text), testing::AllOf(testing::StartsWith("1 "), testing::HasSubstr(words)));
    EXPECT_EQ(RunCommand({"--unset", "no_such_key"}), "1 no_such_key is not published.");
    // Connected only now, because the server ends connections that rest for long.
    WireClient player(server.Port(), false);
    EXPECT_TRUE(Published(player).IsNull());
}

TEST_P(PublishingTest, GamesAcceptWhatIsPublishedEachTime)
{
    ServerProcess server(WithDataOptions({"--listen", "127.0.0.1:0", "--plain"}));
    WireClient player(server.Port(), false);
    player.Send("/v1/listen", "", R"({"paths":{"config/values":0}})");
    EXPECT_EQ(Set("economy_coins_per_hint", "70\n"), "0 economy_coins_per_hint: 70");
    EXPECT_THAT(player.Receive().Body, testing::HasSubstr(R"("body":{"economy_coins_per_hint":"70"})"));
    EXPECT_EQ(RunCommand({"--unset", "economy_coins_per_hint"}).substr(0, 2), "0 ");
    EXPECT_FALSE(Published(player).Find("economy_coins_per_hint"));

    // Games only accept a higher version, so an old file gets one, and so does the game's own document.
    const auto combo = [&] { return Published(player).At("rating_combo").AsText(); };
    EXPECT_EQ(Set("rating_combo", R"({"version":"90.0.99","config":[1,2,3]})"), "0 rating_combo: version 90.0.99");
    EXPECT_EQ(Set("rating_combo", R"({"version":"1","config":[1,2]})"), "0 rating_combo: version 90.1.0");
    EXPECT_EQ(combo(), R"({"version":"90.1.0","config":[1,2]})");
    EXPECT_EQ(RunCommand({"--unset", "rating_combo"}).substr(0, 2), "0 ");
    EXPECT_EQ(Json::Parse(combo()).At("version").AsText(), "90.1.1");

    // A document may name what the operator has published before.
    EXPECT_THAT(Set("promotion_list_config", SpringSale("winter_gift", "1.99")), testing::StartsWith("0 "));
    EXPECT_THAT(Set("promotion_placements_config", SpringPlacement), testing::StartsWith("0 "));
    // But no longer what that has replaced: games that start from now on do not know it.
    EXPECT_THAT(
        Set("promotion_placements_config",
            R"({"version":"9","config":{"MainScreen":[{"Id":"spring","Condition":"[IapOffer:winter_gift] == 0"}]}})"),
        testing::HasSubstr("Argument [IapOffer:winter_gift] is absent"));

    // An event that comes every week may name a second one, as in the packaged schedule.
    EXPECT_THAT(
        Set("event_machine_config",
            R"({"version":"9","config":{"weeks_cycle":1,"events":{"FakeContest":{"type":"Cyclical","mechanic_type":)"
            R"("Event","event_time":54,"event_post_duration_hours":72,"event_start_day_cyclical":[5],)"
            R"("event_show_week_cyclical":[1,2],"event_show_month":[1]}}}})"),
        testing::StartsWith("0 "));

    // Reminders need not come on every day.
    const std::string reminders = "function getDay_3_0() end";
    EXPECT_EQ(Set("select_notification_lua_script", reminders), "0 select_notification_lua_script: " + reminders);
}

TEST(PublishingPreparationTest, ReplacesWhatNoGameCanRead)
{
    const TemporaryFolder folder;
    WriteWholeFile(folder.Path() / "published", R"({"rating_combo":"{"})");
    EXPECT_THAT(
        PrepareTextToPublish({"rating_combo", "", folder.Path() / "published"}), testing::HasSubstr("\"version\""));
}
