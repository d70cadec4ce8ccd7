#include "game/analytics/RecordedReports.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "kit/config/ConfigurationFixture.h"
#include "kit/config/gates/SoftLaunchController.h"

namespace
{
class RemoteConfigServiceTest : public ConfigurationFixture
{
protected:
    void Push(const std::string& key, const std::string& text)
    {
        Cloud.Publish(key, text);
        Steps(5);
    }
};
}

TEST_F(RemoteConfigServiceTest, EveryPackagedDocumentFitsItsRecord)
{
    Start();
    const auto& service = Get<RemoteConfigService>();
    EXPECT_EQ(service.RegisteredConfigs().Count(), 61u)
        << "If you have added or removed a document, change this number.";
    for (const auto& [name, document] : service.RegisteredConfigs())
    {
        // This one is a single word, not a document.
        if (name == "Ruvuvovod_name_change")
            continue;
        EXPECT_TRUE(document->Version()) << name;
        const Json text = Json::Parse(document->JsonText());
        EXPECT_EQ(document->FindUnknownMembers(text.At("config")), std::vector<std::string>()) << name;
    }
    for (const auto element : EnumValues<UnLockElementType>())
        EXPECT_TRUE(Get<GameElementsUnlockRemoteConfig>().Find(element)) << EnumName(element);
    // A mechanic without a gate would be logged.
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

// The start must not wait for the cloud, nor for the file of the early tests.
TEST_F(RemoteConfigServiceTest, TheBuiltInValuesCountAtOnceWithoutANetwork)
{
    Cloud.IsOnline = false;
    Web.SetOnline(false);
    Start();
    const auto& service = Get<RemoteConfigService>();
    EXPECT_TRUE(service.IsReady());
    EXPECT_EQ(Get<ComboRemoteConfig>().GetConfigData(), (std::vector<int>{3, 5, 7, 10}));
    EXPECT_EQ(service.EconomyInitCoinsAmount(), 350);
    EXPECT_EQ(service.UMPConsentCooldownDays(), -1);
    EXPECT_NE(service.SelectMainLevelLuaScript(), "");
    EXPECT_EQ(service.MeaningWordsServerUrl(), "");
    ConnectCloud();
    EXPECT_FALSE(service.IsRemoteDataFetched());
    EXPECT_EQ(Get<RecordedReports>().FindEvent("remote_configs_apply"), nullptr);
}

TEST_F(RemoteConfigServiceTest, TheCloudReplacesOlderDocumentsAndSingleValues)
{
    Cloud.Publish("rating_combo", R"({"version":"1.0.1","config":[2]})");
    Cloud.Publish("first_levels_auto_start", "7");
    Cloud.Publish("welcome_gift_coins", "many");
    Start();
    ConnectCloud();
    const auto& service = Get<RemoteConfigService>();
    EXPECT_TRUE(service.IsRemoteDataFetched());
    EXPECT_EQ(Get<ComboRemoteConfig>().GetConfigData(), std::vector<int>{2});
    EXPECT_EQ(service.FirstLevelAutoStart(), 7);
    EXPECT_EQ(service.WelcomeGiftCoins(), 200);
    const Json& report = Get<RecordedReports>().FindEvent("remote_configs_apply")->Parameters;
    EXPECT_EQ(report.At("rating_combo").At("version").AsText(), "1.0.1");
    EXPECT_FALSE(report.Find("quests"));
}

// Only a newer document replaces the current one, not an equal or broken one. Listeners are called for every valid one.
TEST_F(RemoteConfigServiceTest, UpdatesAreTakenWhileTheGameRuns)
{
    struct Listener : Object
    {
        std::vector<std::vector<int>> Heard;
        void OnCombo(const std::vector<int>& steps) { Heard.push_back(steps); }
    } listener;

    Start();
    ConnectCloud();
    Steps(1);
    Get<ComboRemoteConfig>().SubscribeAndApply(&listener, &Listener::OnCombo);
    std::vector<std::string> updated;
    Get<RemoteConfigService>().OnConfigUpdateEvent.Add([&](const std::vector<std::string>& keys) { updated = keys; });

    Push("rating_combo", R"({"version":"2.0.0","config":[2]})");
    Push("rating_combo", R"({"version":"2.0.0","config":[4]})");
    Push("rating_combo", R"({"version":"3.0.0","config":)");
    EXPECT_EQ(listener.Heard, (std::vector<std::vector<int>>{{3, 5, 7, 10}, {2}, {2}}));
    EXPECT_EQ(updated, std::vector<std::string>{"rating_combo"});

    Push("first_levels_auto_start", "3");
    EXPECT_EQ(Get<RemoteConfigService>().FirstLevelAutoStart(), 3);
    EXPECT_EQ(Get<RecordedReports>().FindEvent("sync_firebase")->Parameters.At("state").AsText(), "success");
}

TEST_F(RemoteConfigServiceTest, ADocumentBehindAnAddressDoesNotUndoANewerOne)
{
    const auto answer = [](const HttpRequest&)
    { return ScriptedHttpClient::Ok(R"({"version":"2.0.0","config":[9]})"); };
    Web.Handle("https://files/combo", answer);
    Start();
    ConnectCloud();
    auto& combo = Get<ComboRemoteConfig>();

    Web.SetDelay(1);
    Push("rating_combo", R"({"version":"2.0.0","url":"https://files/combo"})");
    Push("rating_combo", R"({"version":"3.0.0","config":[3]})");
    Steps(20);
    EXPECT_EQ(combo.GetConfigData(), std::vector<int>{3});

    Push("rating_combo", R"({"version":"4.0.0","url":"https://files/combo"})");
    Steps(20);
    EXPECT_EQ(combo.GetConfigData(), std::vector<int>{3});
    EXPECT_EQ(combo.Version()->ToString(), "4.0.0");
}

// What the operator has published applies from the first moment of the next start, even offline, until it is withdrawn.
TEST_F(RemoteConfigServiceTest, TheNextStartBeginsWithWhatTheCloudHadLast)
{
    const auto steps = [&] { return Get<ComboRemoteConfig>().GetConfigData(); };
    const auto startOffline = [&]
    {
        Cloud.IsOnline = false;
        Start();
        Cloud.IsOnline = true;
        return steps();
    };
    const std::vector<int> builtIn{3, 5, 7, 10};
    std::string page = R"({"version":"1.0.0","config":[9]})";
    Web.Handle("https://files/combo", [&](const HttpRequest&) { return ScriptedHttpClient::Ok(page); });
    const std::string bad = R"({"version":"10.0.0","config":2})";

    // The published text, the values in this run, and the values with which the next one begins.
    const struct
    {
        std::optional<std::string> Text;
        std::vector<int> Now;
        std::vector<int> Next;
    } cases[] = {
        {bad, builtIn, builtIn},
        {R"({"version":"9.0.0","config":[2]})", {2}, {2}},
        {bad, {2}, {2}},
        {R"({"version":"10.0.0","config":["two"]})", {2}, {2}},
        {R"({"version":"9.0.0","config":[4]})", {2}, {4}},
        {R"({"version":"5.0.0","config":[5]})", {4}, {5}},
        {R"({"version":"6.0.0","url":"https://files/combo"})", {5}, {9}},
        {R"({"version":"1.5.0","url":"https://files/combo"})", {9}, {9}},
        {R"({"version":"7.0.0"})", {}, {}},
        {std::nullopt, {}, builtIn},
    };
    Start();
    ConnectCloud();
    for (const auto& [text, now, next] : cases)
    {
        const std::string name = text.value_or("withdrawn");
        Cloud.Core().Publish("rating_combo", text);
        Steps(20);
        EXPECT_EQ(steps(), now) << name;
        EXPECT_EQ(startOffline(), next) << name;
        ConnectCloud();
    }

    // The operator may change a record that is loaded from an address without raising the version.
    Cloud.Core().Publish("rating_combo", R"({"version":"6.0.0","url":"https://files/combo"})");
    Steps(20);
    EXPECT_EQ(startOffline(), std::vector<int>{9});
    page = R"({"version":"1.0.0","config":[8]})";
    ConnectCloud();
    Steps(20);
    EXPECT_EQ(startOffline(), std::vector<int>{8});

    // An endless one is not used.
    page = R"({"version":"1.0.0","config":[7]})" + std::string(2'000'000, ' ');
    ConnectCloud();
    Steps(20);
    EXPECT_EQ(startOffline(), std::vector<int>{8});
}

// This is also reported when the device has kept the document since the last start.
TEST_F(RemoteConfigServiceTest, EveryStartReportsWhatComesFromTheCloud)
{
    const std::string key = "promotion_placements_config";
    Json document = Json::Parse(Texts.LoadText("Configs/" + key));
    document.Set("version", "7.0.0");
    Cloud.Publish(key, document.Write());
    for (int run = 0; run < 2; ++run)
    {
        Start();
        ConnectCloud();
        const auto& reports = Get<RecordedReports>();
        ASSERT_TRUE(reports.FindEvent("remote_configs_apply")) << run;
        EXPECT_TRUE(reports.FindEvent("remote_configs_apply")->Parameters.Find(key));
        EXPECT_EQ(reports.FindEvent("_rc_promo_cfg_version_change")->Parameters.At("version").AsText(), "7.0.0");
        EXPECT_EQ(reports.Count("_rc_promo_cfg_default"), 1);
    }
}

TEST_F(RemoteConfigServiceTest, SingleValuesAreKeptLikeDocuments)
{
    Start();
    ConnectCloud();
    const auto values = [&]
    {
        const auto& service = Get<RemoteConfigService>();
        return std::tuple(
            service.WelcomeGiftCoins(), service.EconomyCoinsPerHint(), service.FactsEnable(),
            service.GetBooleanValue("cheat_panel"));
    };
    Push("welcome_gift_coins", "600");
    Push("economy_coins_per_hint", "10");
    Push("facts_enable", "off");
    Push("cheat_panel", "true");
    EXPECT_EQ(values(), std::tuple(600, 10, false, true));
    for (const char* useless : {"many", "-5", "99999999999", "0"})
    {
        Push("economy_coins_per_hint", useless);
        EXPECT_EQ(values(), std::tuple(600, 35, false, true)) << useless;
    }
    Push("economy_coins_per_hint", "10");

    // The permission to cheat ends with the run.
    Cloud.IsOnline = false;
    Start();
    EXPECT_EQ(values(), std::tuple(600, 10, false, false));

    Cloud.IsOnline = true;
    for (const char* key : {"welcome_gift_coins", "economy_coins_per_hint", "facts_enable"})
        Cloud.Core().Publish(key, std::nullopt);
    ConnectCloud();
    EXPECT_EQ(values(), std::tuple(200, 35, true, true));
    Cloud.IsOnline = false;
    Start();
    EXPECT_EQ(values(), std::tuple(200, 35, true, false));
}

// Each of these can be read, and would take something from the player.
TEST_F(RemoteConfigServiceTest, RecordsRefuseWhatWouldDoHarm)
{
    const std::pair<const char*, std::vector<const char*>> cases[] = {
        {"word_wheel_config", {R"({"patterns":{}})", R"({"patterns":{"5":{}}})"}},
        {"unlock_game_elements_config", {"[]", R"({"Crab":{"UnLockedShow":3}})"}},
        {"event_mechanics_config", {"[]"}},
        {"aq_config", {"{}", R"({"StarsFactor":[0.5,0.5],"ProgressbarRewards":[]})"}},
        {"ruvuvovod_config", {"{}"}},
        {"ruvuvovod_daily_level_config", {"{}", R"({"stars_by_fishes":[4,2]})"}},
        {"ruvuvovod_collections_config", {"[]", "[{}]"}},
        {"store_bundle_config", {"[]", R"([{"OfferId":"a","PaymentConfig":{"Rewarded":{}}}])"}},
        {"promotion_list_config", {R"({"DiscountOffers":[{"Id":"a","OfferTimerMin":2147483647}]})"}},
        {"store_gifts_config", {"{}", R"({"GiftsByDayOfWeek":["Chest"]})"}},
        {"level_completion_reward_config", {"{}", R"({"LevelPackAmount":0})"}},
        {"calendar_reward_config", {"{}"}},
        {"reward_road_config",
         {"{}", R"({"CooldawnHours":0,"Steps":{"1":{"Rewards":{"Coins":[5]}}}})",
          R"({"CooldawnHours":24,"Steps":{"1":{"Rewards":{"Coins":[]}}}})"}},
        {"star_day_hint_config", {"{}"}},
        {"bonus_words_config", {"{}"}},
        {"roulette_config",
         {"{}", R"({"update_timer_hours":20,"slot_reward":[{"item":"Coins","count":5}],"slot_weight":[0]})"}},
        {"quests", {R"({"weekly_quest":{"first_reward_step":5}})"}},
        {"hint_usages_config", {"{}"}},
        {"soft_launch_config", {"{}"}},
        {"depth_secrets_config", {"{}", R"({"EnergyConfig":{"max_energy":6,"energy_per_level":7}})"}},
        {"profile_config", {"{}"}},
        {"teams_config", {"{}"}},
        {"fake_contest_config", {"{}"}},
        {"custom_event_config", {"{}"}},
        {"knowledge_event_config", {"{}", R"({"steps":{"1":{"points":5,"rewards":{"Nothing":[1]}}}})"}},
        {"piggy_bank_config", {"{}", R"({"MoneyBoxes":[{"Id":"money_box_1","Parameters":{"MinCoins":300}}]})"}},
        {"shop_activities_block_config", {"{}"}},
        {"tournament_prize_config", {"{}"}},
    };
    Start();
    for (const auto& [name, records] : cases)
        for (const char* record : records)
            EXPECT_ANY_THROW(Get<RemoteConfigService>().RegisteredConfigs().At(name)->CheckConfig(Json::Parse(record)))
                << name << " " << record;

    // The message names the place of the error.
    Cloud.Publish("piggy_bank_config", R"({"version":"9.0","config":{"MoneyBoxes":[{"Parameters":{"MinCoins":1}}]}})");
    ConnectCloud();
    EXPECT_EQ(
        ExceptionLog::Entries(),
        std::vector<std::string>{"piggy_bank_config: this document is not used, the last good one stays: "
                                 "MoneyBoxes/0/Parameters: what is in the box could never be bought"});
}

TEST_F(RemoteConfigServiceTest, WhatNeedsOtherPlayersStaysClosedWithoutAServer)
{
    Cloud.Publish(
        "soft_launch_config",
        R"({"version":"2.0.0","config":{"mechanics":{"Tournament":true,"Teams":true,"Leaderboard":true,"Crossword":true}}})");
    Start();
    ConnectCloud();
    using enum SoftLaunchMechanicType;
    for (const SoftLaunchMechanicType type : {Tournament, Teams, Leaderboard, Crossword})
        EXPECT_EQ(Get<SoftLaunchController>().IsUnlocked(type), type == Crossword) << EnumName(type);
}

TEST_F(RemoteConfigServiceTest, GatesAreSettledWhenTheMainMenuIsReady)
{
    Cloud.Address = "https://cloud.example.org";
    Cloud.Publish("soft_launch_config", R"({"version":"2.0.0","config":{"mechanics":{"Leaderboard":true}}})");
    Start();
    auto& gates = Get<SoftLaunchController>();
    EXPECT_FALSE(gates.IsUnlocked(SoftLaunchMechanicType::Leaderboard));
    ConnectCloud();
    EXPECT_TRUE(gates.IsUnlocked(SoftLaunchMechanicType::Leaderboard));

    std::vector<std::pair<SoftLaunchMechanicType, bool>> launched;
    gates.MechanicStatusChangedEvent.Add([&](SoftLaunchMechanicType type, bool isEnabled)
                                         { launched.emplace_back(type, isEnabled); });
    gates.OnLoaded();
    using enum SoftLaunchMechanicType;
    EXPECT_EQ(
        launched, (decltype(launched){
                      {CustomEvent, false},
                      {Crossword, false},
                      {Leaderboard, true},
                      {KnowledgeEvent, false},
                      {Tournament, false}}));

    Push("soft_launch_config", R"({"version":"3.0.0","config":{"mechanics":{}}})");
    EXPECT_TRUE(gates.IsUnlocked(Leaderboard));
}

TEST(JsonConfigVersionTest, ComparesUpToThreeParts)
{
    EXPECT_GT(JsonConfigVersion("2"), JsonConfigVersion("1.9.9"));
    EXPECT_EQ(JsonConfigVersion("1.2.3.4"), JsonConfigVersion("1.2.3"));
    EXPECT_EQ(JsonConfigVersion("1.02"), JsonConfigVersion("1.2"));
    EXPECT_EQ(JsonConfigVersion("01.5.3.9").ToString(), "1.5.3");
    EXPECT_EQ(JsonConfigVersion().ToString(), "0.0.0");
    EXPECT_THROW(JsonConfigVersion("1..2"), FormatError);
    EXPECT_THROW(JsonConfigVersion(""), FormatError);
}
