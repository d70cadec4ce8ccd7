#include "game/analytics/HeardReports.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"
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
    EXPECT_EQ(service.RegisteredConfigs().Count(), 61u);
    for (const auto& [name, document] : service.RegisteredConfigs())
    {
        // It is one word.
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

// No wait for the cloud or for the file of the early tests.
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
    EXPECT_EQ(Get<HeardReports>().FindEvent("remote_configs_apply"), nullptr);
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
    const Json& report = Get<HeardReports>().FindEvent("remote_configs_apply")->Parameters;
    EXPECT_EQ(report.At("rating_combo").At("version").AsText(), "1.0.1");
    EXPECT_FALSE(report.Find("quests"));
}

// Of a newer, an equal and a broken document only the first is taken; the listeners hear of every good one.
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
    EXPECT_EQ(Get<HeardReports>().FindEvent("sync_firebase")->Parameters.At("state").AsText(), "success");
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

TEST_F(RemoteConfigServiceTest, ACachedDocumentCountsFromTheNextStartAndSurvivesABrokenOne)
{
    const auto isBlocking = [&] { return Get<NoInternetBlockerRemoteConfig>().GetConfigData().IsEnabled; };
    Cloud.Publish("no_internet_dialog_config", R"({"version":"1.5","config":{"is_enabled":true}})");
    Start();
    EXPECT_FALSE(isBlocking());
    ConnectCloud();
    EXPECT_TRUE(isBlocking());

    Cloud.IsOnline = false;
    Start();
    EXPECT_TRUE(isBlocking());

    Cloud.IsOnline = true;
    ConnectCloud();
    int calls = 0;
    Get<NoInternetBlockerRemoteConfig>().OnRemoteConfigLoadedEvent.Add([&](const auto&, const auto&) { ++calls; });
    Push("no_internet_dialog_config", R"({"version":"1.6","config":{"is_enabled":"perhaps"}})");
    EXPECT_TRUE(isBlocking());
    EXPECT_EQ(calls, 0);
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
