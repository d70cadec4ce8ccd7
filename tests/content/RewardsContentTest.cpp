#include "base/json/Records.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "kit/config/ConfigurationFixture.h"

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
};
}

TEST_F(RewardsContentTest, EveryChestFitsItsScreenAndCanSellWhatItOffers)
{
    std::vector<RewardChestConfig> chests;
    for (const auto& [name, document] : Get<RemoteConfigService>().RegisteredConfigs())
        if (const std::string text = document->JsonText(); text.starts_with("{"))
            FindChests(Json::Parse(text), chests);
    EXPECT_GE(chests.size(), 8u);

    for (const RewardChestConfig& chest : chests)
    {
        // Each slot brings one entry at most.
        EXPECT_LE(chest.Reward.size(), chest.ChestId.starts_with("aquarium") ? 5u : 6u) << chest.ChestId;
        for (const RewardSlot& slot : chest.Reward)
        {
            EXPECT_FALSE(slot.Goods.IsEmpty()) << chest.ChestId;
            if (slot.Type == RewardSlotType::Bonus && chest.BonusType == GetBonusType::InApp)
                EXPECT_FALSE(chest.PaymentConfig.IsEmpty() || chest.DiscountPaymentConfig.IsEmpty()) << chest.ChestId;
        }
    }
}

TEST_F(RewardsContentTest, TheCalendarHasAWeekAndAChestForEachTarget)
{
    const CalendarRewardConfig& calendar = Get<CalendarRewardRemoteConfig>().GetConfigData();
    EXPECT_EQ(calendar.DayRewards.Count(), 7u);
    EXPECT_TRUE(std::ranges::is_sorted(calendar.CalendarLongProgressIntervals));
    EXPECT_EQ(calendar.CalendarLongProgressesRewards.size(), calendar.CalendarLongProgressIntervals.size());
}
