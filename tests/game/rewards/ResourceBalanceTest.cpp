#include "base/log/Dbg.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/play/PlayFixture.h"
#include "game/rewards/balance/ChestValues.h"
#include "game/rewards/balance/Rebalancers.h"
#include "game/rewards/balance/RouletteValues.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/levels/LevelCompletionRewardRemoteConfig.h"
#include "game/rewards/roulette/RouletteController.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/application/GlobalEventManager.h"

namespace
{
float SampleWorth(ContainerItemType kind)
{
    constexpr float values[] = {1, 30, 20, 40, 12.857143f, 0, 42.771432f, 0, 0, 0, 42.771432f};
    return values[size_t(kind)];
}

std::string RebuiltSlots(const std::vector<RewardSlot>& slots, float target)
{
    std::string text;
    for (const RewardSlot& slot :
         ResourceBalanceRewardedChestGenerator::GenerateReward({.Reward = slots}, target, SampleWorth).Reward)
        text += WriteRecord(slot.SlotConfig);
    return text;
}

RouletteConfig WheelOfCoins(std::vector<int> weights)
{
    constexpr auto coins = ContainerItemType::Coins;
    return {.SlotReward = {{coins, 10}, {coins, 50}, {coins, 100}}, .SlotWeight = std::move(weights)};
}

class ResourceBalanceTest : public PlayFixture
{
protected:
    ResourceBalanceTest()
    {
        Get<FirebaseProvider>().CheckAndFixDependencies();
        Run(0.5);
        Player().TotalLevelId = 29;
        Get<SegmentationPlayerSettings>().SetSegment("en", SkillSegmentType::Middle);
        Publish("2.0", 0.5f);
    }

    void Publish(const std::string& version, float smoothing)
    {
        const ResourceBalanceConfig config{
            true,
            {30, 60, 10},
            {0.4f, -0.5f, smoothing, {{SkillSegmentType::Middle, 600}}},
            {{{ResourceBalanceMechanicType::Roulette, true},
              {ResourceBalanceMechanicType::LevelCompletionRewarded, true}}}};
        const std::string key = "resource_balance_system_config";
        Cloud.Publish(key, R"({"version":")" + version + R"(","config":)" + WriteRecord(config) + "}");
        Run(0.5);
    }

    // Returns the deviation, or -9 when there is none.
    float MeasureAt(int level, int coins)
    {
        Player().TotalLevelId = level;
        Player().CoinsCount = coins;
        Get<GlobalEventManager>().OnPlayerSettingsRestored(true);
        const auto data = Get<ResourceBalanceDataProvider>().TryGetData();
        return data ? data->BalanceDeviation : -9;
    }

    std::shared_ptr<RewardChestConfigProxy> Chest(ResourceBalanceMechanicType mechanic)
    {
        const auto& chests = Get<LevelCompletionRewardRemoteConfig>().GetConfigData().RewardConfig;
        return Get<IChestRebalancer>().RebalanceReward(mechanic, chests.At(GetBonusType::RewardedVideo));
    }

    // How much more a chest and a spin are worth now.
    std::pair<double, double> Gains()
    {
        const auto last = [&]
        {
            const Json& report = Get<RecordedReports>().FindEvent("rbs_reward_applied")->Parameters;
            return report.At("final_expected_value").At("delta_expected_value").AsDouble();
        };
        EXPECT_TRUE(Chest(ResourceBalanceMechanicType::LevelCompletionRewarded));
        const double chest = last();
        EXPECT_TRUE(
            Get<IRouletteRebalancer>().RebalanceReward(ResourceBalanceMechanicType::Roulette, WheelOfCoins({5, 3, 2})));
        return {chest, last()};
    }
};
}

TEST(BalanceMathTest, AChestIsFilledUpToItsTarget)
{
    const RewardSlot main{RewardSlotType::Main, {}};
    const RewardSlot bonus{RewardSlotType::Bonus, {}};
    const RewardSlot maybe{RewardSlotType::Main, {{ContainerItemType::Nothing, {1}}}};
    EXPECT_EQ(
        RebuiltSlots({main, bonus}, 140),
        R"({"Hint_4":[1],"Coins":[25]}{"Spins":[2],"Hint_3":[3],"Hint_1":[4],"Coins":[150]})");
    EXPECT_EQ(RebuiltSlots({main}, 0), R"({"Coins":[5]})");
    EXPECT_EQ(RebuiltSlots({maybe}, 12), R"({"Nothing":[],"Coins":[20]})");
    EXPECT_FALSE(ResourceBalanceRewardedChestCalculator::CalculateRewardData({.Reward = {main}}, SampleWorth));
    EXPECT_FLOAT_EQ(ExpectedValueMath::CalculateExpectedValueData(90, -0.5f).TargetRewardExpectedValue, 60);
}

TEST(BalanceMathTest, TheWheelIsTiltedToItsTarget)
{
    const auto tilted = [](std::vector<int> weights, float target)
    {
        return ResourceBalanceRouletteRewardGenerator::GenerateReward(WheelOfCoins(weights), target, SampleWorth)
            .SlotWeight;
    };
    EXPECT_EQ(tilted({50, 30, 20}, 50), (std::vector{3822, 3121, 3058}));
    EXPECT_EQ(tilted({50, 30, 20}, 40), (std::vector{5000, 3000, 2000}));
    EXPECT_EQ(tilted({50, 30, 20}, 120), (std::vector{0, 0, 10000}));
    EXPECT_EQ(tilted({-5, 30, 20}, 1), (std::vector{0, 10000, 0}));
    EXPECT_EQ(tilted({1000000000, 1000000000, 1000000000, 7}, 10), (std::vector{10000, 0, 0}));
    EXPECT_EQ(tilted({0, 0, 0}, 50), (std::vector{0, 0, 0}));
}

TEST_F(ResourceBalanceTest, APoorPlayerGetsMoreAndARichOneLess)
{
    EXPECT_EQ(MeasureAt(29, 540), -9);
    EXPECT_FALSE(Chest(ResourceBalanceMechanicType::LevelCompletionRewarded));
    EXPECT_FLOAT_EQ(MeasureAt(30, 540), 0.1f);
    EXPECT_FLOAT_EQ(MeasureAt(39, 300), 0.1f);
    EXPECT_FLOAT_EQ(MeasureAt(40, 300), 0.25f);
    EXPECT_NEAR(Gains().first, 0.25 * (15 + 32.5), 0.01);
    EXPECT_NEAR(Gains().second, 10, 0.01);
    EXPECT_FALSE(Chest(ResourceBalanceMechanicType::BonusWordsRewarded));

    // A newer document does not affect the next measurement, only the ones after it.
    Publish("2.1", 1);
    EXPECT_FLOAT_EQ(MeasureAt(50, 9000), -0.125f);
    EXPECT_FLOAT_EQ(MeasureAt(60, 9000), -0.5f);
    EXPECT_LT(Gains().first, 0);
    EXPECT_LT(Gains().second, 0);

    EXPECT_EQ(Get<RecordedReports>().Count("rbs_disabled"), 0);
    EXPECT_EQ(MeasureAt(61, 9000), -9);
    EXPECT_EQ(Get<RecordedReports>().Count("rbs_disabled"), 1);
}

TEST_F(ResourceBalanceTest, TheHelmShowsTheChancesThatAreDrawn)
{
    const std::string wheel =
        R"({"update_timer_hours":20,"slot_weight":[5,3,2],"slot_reward":[)"
        R"({"item":"Coins","count":10},{"item":"Coins","count":50},{"item":"Coins","count":100}]})";
    Cloud.Publish("roulette_config", R"({"version":"9.0","config":)" + wheel + "}");
    Run(0.5);
    auto& helm = Get<RouletteController>();
    const auto shown = [&]
    {
        std::vector<double> chances;
        for (const RouletteRewardInfo& reward : helm.RewardsModel())
            chances.push_back(reward.Chance);
        return chances;
    };
    EXPECT_EQ(shown(), (std::vector{50., 30., 20.}));

    MeasureAt(30, 9000);
    const std::vector<double> chances = shown();
    EXPECT_LT(chances[2], 10);
    constexpr int spins = 4000;
    std::vector<double> drawn(3);
    for (int i = 0; i < spins; ++i)
        drawn[size_t(helm.GetNextRewardSlot())] += 100. / spins;
    for (size_t i = 0; i < drawn.size(); ++i)
        EXPECT_NEAR(drawn[i], chances[i], 3);
}

TEST_F(ResourceBalanceTest, TheLogHasALineForEachFlatRecord)
{
    MeasureAt(30, 540);
    std::string log;
    const bool wasEnabled = Dbg::IsEnabled();
    Dbg::SetupLoggerEnabled(true);
    Dbg::SetWriter(
        [&](LogLevel, const std::string& line)
        {
            if (line.starts_with("[ResourceBalance]"))
                log += line.substr(18, line.find(':') - 18) + " ";
        });
    for (const ResourceBalanceLogType type : EnumValues<ResourceBalanceLogType>())
    {
        Get<ResourceBalanceLogger>().SetLogType(type);
        Get<ResourceBalanceDataUpdater>().UpdateData();
        log += "| ";
    }
    Dbg::SetWriter({});
    Dbg::SetupLoggerEnabled(wasEnabled);
    EXPECT_EQ(
        log, "| SetData.CurrentBalanceData UpdateData.CurrentBalanceData "
             "| SetData.CurrentBalanceData UpdateData.CurrentBalanceData UpdateData.PreviousBalanceData | ");
}
