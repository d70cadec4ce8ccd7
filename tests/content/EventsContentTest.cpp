#include "base/random/Random.h"
#include "game/events/contest/ContestRules.h"
#include "game/events/marathon/MarathonRemoteConfig.h"
#include "game/events/trading/CustomEventTradesRepository.h"
#include "game/events/trading/CustomEventViewConfigs.h"
#include "game/play/PlayFixture.h"

// Whoever plays ten levels on each evening of an event can win its last prize, but not every time.
class EventsContentTest : public PlayFixture
{
protected:
    static constexpr int Rounds = 200, LevelsPlayed = 30, WordsInALevel = 7;

    static void ExpectLuck(int wins) { EXPECT_TRUE(wins > Rounds / 10 && wins < Rounds * 9 / 10) << wins; }

    // Sells everything that can be sold. Returns whether the best chest was among it.
    bool Trade()
    {
        auto& trades = Get<CustomEventTradesRepository>();
        bool hasBest = false;
        for (trades.UpdateTradesAvailability(); trades.TradesAvailableCount() > 0; trades.UpdateTradesAvailability())
        {
            const SharedTradeOffer offer = *std::ranges::find(
                trades.TradeOffers(), CustomEventTradeOfferStatus::Completed, &CustomEventTradeOffer::Status);
            hasBest |= CustomEventChestsViewConfig::GetChestTypeFromRecipeIndex(offer->RecipeIndex) ==
                       CustomEventChestType::Ruby;
            Get<CustomEventInventory>().SpendItems(offer->RecipeParts);
            trades.SubstituteTradeWithNew(*offer);
        }
        return hasBest;
    }
};

TEST_F(EventsContentTest, TheRegattaCanBeWonAndLost)
{
    const FakeContestConfig& config = Get<FakeContestRemoteConfig>().GetConfigData();
    const DateTime start = DateTime().AddDays(739'000), end = start.AddHours(54);
    Random random(1);
    int wins = 0;
    for (int round = 0; round < Rounds; ++round)
    {
        ContestRules::Members members;
        for (const BotType type : ContestRules::GenerateBots(0, random))
            members.push_back({.BotType = type});
        members[0].Score = LevelsPlayed * config.EventBuoyCount;
        for (size_t id = 1; id < members.size(); ++id)
            for (const DateTime now : {start, end})
                ContestRules::CatchUp(members[id], config.BotsConfig.At(members[id].BotType), 1, now, end, random);
        wins += ContestRules::FindLeader(members) == 0;
    }
    ExpectLuck(wins);
}

TEST_F(EventsContentTest, TheMarathonCanBeFinished)
{
    // Words in a row bring 1, 2, 3, 4 and then always 5 points. After the third word the player makes a mistake.
    constexpr int pointsInALevel = (1 + 2 + 3) + (1 + 2 + 3 + 4);
    int goal = 0;
    for (const auto& [name, step] : Get<MarathonRemoteConfig>().GetConfigData().Steps)
        goal = std::max(goal, step.Points);
    // It lasts one evening longer than the other events.
    constexpr int points = (LevelsPlayed + 10) * pointsInALevel;
    EXPECT_LE(goal, points);
    EXPECT_GT(goal, points / 2);
}

TEST_F(EventsContentTest, TheBestChestOfTheTradingIsWithinReach)
{
    const CustomEventGameplayConfig& config = Get<CustomEventRemoteConfig>().GetConfigData().GameplayConfig;
    int wins = 0;
    for (int round = 0; round < Rounds; ++round)
    {
        Get<CustomEventInventory>().ClearInventory();
        Get<CustomEventTradesRepository>().ClearTrades();
        Get<CustomEventTradesRepository>().GenerateInitialTrades();
        bool hasBest = false;
        for (int level = 0; level < LevelsPlayed; ++level)
        {
            for (const CustomEventTier tier : Get<ICustomEventBoardItemsGeneratorService>().GenerateItems(
                     CalculateItemsCount(config, WordsInALevel)))
                Get<CustomEventInventory>().AddItem(tier, 1);
            hasBest |= Trade();
        }
        wins += hasBest;
    }
    ExpectLuck(wins);
}
