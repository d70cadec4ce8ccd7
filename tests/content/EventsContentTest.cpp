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
    static constexpr int Rounds = 200, LevelsAnEvening = 10, LevelsPlayed = 3 * LevelsAnEvening, WordsInALevel = 7;

    static void ExpectLuck(int wins) { EXPECT_TRUE(wins > Rounds / 10 && wins < Rounds * 9 / 10) << wins; }

    // The final scores of the rivals. The boost is 1 in a player's first race, and each defeat lowers it.
    std::vector<int> Race(float boost, int hours, Random& random)
    {
        const auto& configs = Get<FakeContestRemoteConfig>().GetConfigData().BotsConfig;
        const DateTime start = DateTime().AddDays(739'000), end = start.AddHours(hours);
        std::vector<int> scores;
        for (const BotType type : ContestRules::GenerateBots(0, random))
        {
            if (type == BotType::None)
                continue;
            FakeContestMemberData rival{.BotType = type};
            for (const DateTime now : {start, end})
                ContestRules::CatchUp(rival, configs.At(type), boost, now, end, random);
            scores.push_back(rival.Score);
        }
        return scores;
    }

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
    Random random(1);
    const int buoysInALevel = Get<FakeContestRemoteConfig>().GetConfigData().EventBuoyCount;
    // An operator can let a race last longer than a weekend.
    for (const int evenings : {3, 6})
    {
        const int buoys = evenings * LevelsAnEvening * buoysInALevel;
        int wins = 0;
        for (int round = 0; round < Rounds; ++round)
            wins += std::ranges::max(Race(1, evenings * 24 - 18, random)) < buoys;
        ExpectLuck(wins);
    }
}

TEST_F(EventsContentTest, TheRivalsDifferEvenForThoseWhoAlwaysLose)
{
    Random random(1);
    int draws = 0;
    for (int round = 0; round < Rounds; ++round)
    {
        const std::vector<int> scores = Race(0, 54, random);
        draws += std::ranges::count(scores, scores[0]) == std::ssize(scores);
    }
    EXPECT_LT(draws, Rounds / 10);
}

TEST_F(EventsContentTest, TheMarathonCanBeFinished)
{
    // Words in a row bring 1, 2, 3, 4 and then always 5 points. After the third word the player makes a mistake.
    constexpr int pointsInALevel = (1 + 2 + 3) + (1 + 2 + 3 + 4);
    int goal = 0;
    for (const auto& [name, step] : Get<MarathonRemoteConfig>().GetConfigData().Steps)
        goal = std::max(goal, step.Points);
    // It lasts one evening longer than the other events.
    constexpr int points = (LevelsPlayed + LevelsAnEvening) * pointsInALevel;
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
