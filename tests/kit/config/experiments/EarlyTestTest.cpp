#include "game/analytics/RecordedReports.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "kit/config/ConfigurationFixture.h"
#include "kit/config/experiments/VersionCondition.h"

namespace
{
constexpr const char* Address = "https://files";

std::string Experiment(const std::string& members)
{
    return R"({"experiments":[{"id":"combo","enabled":true,)" + members +
           R"("configs":{"rating_combo":{"version":"1.0.0","config":[2,4]},"first_levels_auto_start":3,"unknown":1},)"
           R"("keyword":"exp_combo","keyword_base":"base","keyword_test":"test"}]})";
}

class EarlyTestTest : public ConfigurationFixture
{
protected:
    void Start(const std::string& experiments)
    {
        Web.Handle(Address, [experiments](const HttpRequest&) { return ScriptedHttpClient::Ok(experiments); });
        Install();
        Get<ServerHosts>().EarlyTests = Address;
        Services->Start();
        Steps(3);
    }

    bool HasNewValues() { return Get<ComboRemoteConfig>().GetConfigData() == std::vector<int>{2, 4}; }

    std::string Group()
    {
        const Json* group = Get<RecordedReports>().Properties().Find("exp_combo");
        return group ? group->AsText() : "";
    }
};
}

TEST_F(EarlyTestTest, OnlyTheRightPlayersTakePart)
{
    const struct
    {
        const char* Members;
        bool IsDevelopment;
        const char* Group;
    } cases[] = {
        {R"("force_test_group":true,"eligible_users":0,)", false, "test"},
        {R"("force_test_group":false,)", false, "base"},
        {R"("force_test_group":true,)", true, ""},
        {R"("force_test_group":true,"conditions":{"is_dev_build":true},)", true, "test"},
        {R"("force_test_group":true,"conditions":{"platform":" Android ","app_version":">=5.3"},)", false, "test"},
        {R"("force_test_group":true,"conditions":{"platform":"ios"},)", false, ""},
        {R"("force_test_group":true,"conditions":{"app_version":"<5.25"},)", false, ""},
        {R"("eligible_users":0,)", false, ""}};
    for (const auto& [members, isDevelopment, group] : cases)
    {
        Hardware.IsDevelopment = isDevelopment;
        Start(Experiment(members));
        EXPECT_EQ(Group(), group) << members;
        EXPECT_EQ(HasNewValues(), Group() == "test") << members;
        EXPECT_EQ(Get<RemoteConfigService>().FirstLevelAutoStart(), Group() == "test" ? 3 : 5) << members;
    }
}

TEST_F(EarlyTestTest, APlayerStaysInTheGroupOfTheFirstRoll)
{
    const std::string experiment = Experiment(R"("eligible_users":100,)");
    Start(experiment);
    const std::string group = Group();
    EXPECT_NE(group, "");
    for (int i = 0; i < 8; ++i)
    {
        Start(experiment);
        EXPECT_EQ(Group(), group);
    }

    // The saved roll also decides who may take part.
    Saved.SetString("_EarlyTestRolls", R"({"combo":57})");
    Start(Experiment(R"("eligible_users":50,)"));
    EXPECT_EQ(Group(), "");
    Start(Experiment(R"("eligible_users":60,)"));
    EXPECT_EQ(Group(), "base");
    Start(R"({"experiments":[]})");
    EXPECT_EQ(Saved.GetString("_EarlyTestRolls"), "{}");
}

TEST_F(EarlyTestTest, ASlowAnswerCountsTheNextTime)
{
    Web.SetDelay(5);
    Start(Experiment(R"("force_test_group":true,)"));
    EXPECT_FALSE(Get<RemoteConfigService>().IsReady());
    Steps(20);
    EXPECT_TRUE(Get<RemoteConfigService>().IsReady());
    EXPECT_FALSE(HasNewValues());
    EXPECT_TRUE(Get<RecordedReports>().FindEvent("early_exp_timeout_skip"));
    Steps(40);

    Web.SetOnline(false);
    Web.SetDelay(0);
    Start("");
    EXPECT_TRUE(HasNewValues());
}

// The published document could only replace it with a higher version.
TEST_F(EarlyTestTest, TheGroupKeepsItsDocumentInLaterRuns)
{
    Cloud.Publish("rating_combo", R"({"version":"1.0.0","config":[9]})");
    for (int run = 0; run < 2; ++run)
    {
        Start(Experiment(R"("force_test_group":true,)"));
        ConnectCloud();
        EXPECT_TRUE(HasNewValues()) << run;
    }
}

TEST_F(EarlyTestTest, AWrongValueLeavesTheBuiltInOne)
{
    Start(R"({"experiments":[{"id":"wrong","enabled":true,"force_test_group":true,"configs":{
        "first_levels_auto_start":"3","facts_enable":0,"kvh_keywords":7,
        "economy_init_coins_amount":"many","economy_coins_per_hint":3.5,"shuffle_autoshown":"perhaps"}}]})");
    const auto& values = Get<RemoteConfigService>();
    EXPECT_EQ(values.FirstLevelAutoStart(), 3);
    EXPECT_FALSE(values.FactsEnable());
    EXPECT_EQ(values.KVHKeywords(), "7");
    EXPECT_EQ(values.EconomyInitCoinsAmount(), 350);
    EXPECT_EQ(values.EconomyCoinsPerHint(), 35);
    EXPECT_TRUE(values.ShuffleAutoShown());
}

TEST(VersionConditionTest, ComparesPartByPart)
{
    const struct
    {
        const char* Version;
        const char* Condition;
        bool IsMet;
    } cases[] = {{"1.2", ">= 1.2.0", true}, {"1.2", "== 1.2.0.0", true},    {"1.10.0", ">1.9", true},
                 {"1.15.3", "<2", true},    {"1.15.3", "!= 1.15.3", false}, {"1.15.3", "1.15.3-beta", true},
                 {"1.2", "beta", false},    {"1.2", ">= ", false},          {"1.2", "> 1 2", false}};
    for (const auto& [version, condition, isMet] : cases)
        EXPECT_EQ(IsVersionConditionMet(version, condition), isMet) << version << " " << condition;
}
