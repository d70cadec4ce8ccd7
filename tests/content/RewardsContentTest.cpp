#include "base/json/Records.h"
#include "engine/resources/TextResources.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/aquarium/tank/AquariumTemplatesConfig.h"
#include "game/quests/KnownQuests.h"
#include "game/quests/QuestRemoteConfigsManager.h"
#include "game/rewards/balance/ExpectedValueMath.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "game/rewards/moneybox/PiggyBankRemoteConfig.h"
#include "game/rewards/road/RewardRoadController.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "kit/config/ConfigurationFixture.h"

#include <map>
#include <set>
namespace
{
class RewardsContentTest : public ConfigurationFixture
{
protected:
    RewardsContentTest()
    {
        Start();
        Steps(20);
    }

    static void FindChests(const Json& value, std::vector<RewardChestConfig>& chests)
    {
        if (value.Find("chest_id"))
            chests.push_back(ReadRecord<RewardChestConfig>(value));
        else if (value.IsArray())
            for (const Json& item : value.Items())
                FindChests(item, chests);
        else if (value.IsObject())
            for (const JsonMember& member : value.Members())
                FindChests(member.Value, chests);
    }

    std::vector<RewardChestConfig> AllChests()
    {
        std::vector<RewardChestConfig> chests;
        for (const auto& [name, document] : Get<RemoteConfigService>().RegisteredConfigs())
            if (const std::string text = document->JsonText(); text.starts_with("{"))
                FindChests(Json::Parse(text), chests);
        return chests;
    }

    // The least and the most that a chest holds without its bonus, in coins.
    std::pair<float, float> WorthOf(const RewardChestConfig& chest)
    {
        using ContainerItemTypeMath::CalculateContainerItemTypeValuation;
        const auto& prices = Get<BiAnalyticsHelper>();
        std::pair<float, float> worth;
        for (const RewardSlot& slot : chest.Reward)
        {
            if (slot.Type != RewardSlotType::Main)
                continue;
            std::vector<float> draws;
            for (const auto& [kind, amounts] : slot.SlotConfig)
                for (const int amount : amounts)
                    draws.push_back(float(amount) * CalculateContainerItemTypeValuation(kind, prices));
            worth.first += std::ranges::min(draws);
            worth.second += std::ranges::max(draws);
        }
        return worth;
    }
};
}

TEST_F(RewardsContentTest, EveryChestFitsItsScreenAndCanSellWhatItOffers)
{
    const std::vector<RewardChestConfig> chests = AllChests();
    EXPECT_GE(chests.size(), 8u);

    for (const RewardChestConfig& chest : chests)
    {
        // Each slot gives at most one item.
        EXPECT_LE(chest.Reward.size(), chest.ChestId.starts_with("aquarium") ? 5u : 6u) << chest.ChestId;
        for (const RewardSlot& slot : chest.Reward)
        {
            EXPECT_FALSE(slot.SlotConfig.IsEmpty()) << chest.ChestId;
            if (slot.Type == RewardSlotType::Bonus && chest.BonusType == GetBonusType::InApp)
                EXPECT_FALSE(chest.PaymentConfig.IsEmpty() || chest.DiscountPaymentConfig.IsEmpty()) << chest.ChestId;
        }
    }
}

TEST_F(RewardsContentTest, AChestThatLooksBetterAlwaysHoldsMore)
{
    std::map<std::string, std::pair<float, float>> worth;
    for (const RewardChestConfig& chest : AllChests())
        worth[chest.ChestId] = WorthOf(chest);
    const std::vector<std::string> rows[] = {
        {"level_pack", "level_pack_extra"},
        {"extra_words", "extra_words_extra"},
        {"trade_wooden", "trade_silver", "trade_golden", "trade_ruby"},
        {"month_1", "month_2", "month_3", "month_4"},
        {"aquarium_1", "aquarium_2", "aquarium_3"},
        {"weekly_first", "weekly_full"},
        {"contest_first", "contest_second", "contest_main"}};
    for (const auto& row : rows)
        for (size_t i = 1; i < row.size(); ++i)
            EXPECT_GT(worth.at(row[i]).first, worth.at(row[i - 1]).second) << row[i];
}

TEST_F(RewardsContentTest, TheCalendarHasAWeekAndAChestForEachTarget)
{
    const CalendarRewardConfig& calendar = Get<CalendarRewardRemoteConfig>().GetConfigData();
    EXPECT_EQ(calendar.DayRewards.Count(), 7u);
    EXPECT_TRUE(std::ranges::is_sorted(calendar.CalendarLongProgressIntervals));
    EXPECT_EQ(calendar.CalendarLongProgressesRewards.size(), calendar.CalendarLongProgressIntervals.size());
}

TEST_F(RewardsContentTest, TheGameKnowsEveryQuest)
{
    const QuestRemoteConfigsManager quests(Get<QuestsRemoteConfig>());
    EXPECT_GE(quests.ConfigsMap().Count(), 10u);
    for (const auto& [id, quest] : quests.ConfigsMap())
        EXPECT_TRUE(FindKnownQuest(id)) << id << " is not in KnownQuests, so no player ever gets it";
}

TEST_F(RewardsContentTest, WheelAndRoadFillTheirScreensAndEachMoneyBoxCanBeShownAndSold)
{
    const RouletteConfig& wheel = Get<RouletteRemoteConfig>().GetConfigData();
    EXPECT_EQ(wheel.SlotReward.size(), RouletteConfig::MaxSlots);
    EXPECT_EQ(wheel.SlotWeight.size(), RouletteConfig::MaxSlots);
    EXPECT_EQ(Get<RewardRoadRemoteConfig>().GetConfigData().Steps.Count(), RewardRoadController::MaxSteps);

    const auto& bundles = Get<StoreBundleRemoteConfig>().GetConfigData();
    for (const MoneyBoxConfig& tier : Get<PiggyBankRemoteConfig>().GetConfigData().MoneyBoxes)
    {
        EXPECT_TRUE(MoneyBoxTiersNameConfig::Has(tier.Id)) << tier.Id;
        EXPECT_EQ(std::ranges::count(bundles, tier.Id, &StoreBundleConfig::OfferId), 1) << tier.Id;
    }
}

TEST_F(RewardsContentTest, EveryItemOfAnAquariumIsDrawnAndNothingElse)
{
    const AquariumsMetaInfo catalogue(Get<TextResources>());
    for (const AquariumInfo& aquarium : catalogue.Aquariums)
    {
        std::multiset<std::string> sold, drawn;
        for (const AquariumItemInfo& item : aquarium.Items)
            sold.insert(item.ItemId);
        for (const AquariumObjectTemplate& object : AquariumTemplatesConfig::Get(aquarium.AquariumId).Objects)
            drawn.insert(object.ItemId);
        EXPECT_EQ(sold, drawn);
    }
}
