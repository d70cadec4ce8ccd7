#include "base/files/WholeFile.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/tournament/leaderboard/LeaderboardRosterDocument.h"
#include "game/tournament/page/TournamentRosterElementView.h"
#include "game/tournament/rows/RankRow.h"
#include "game/tournament/week/TournamentRewardProvider.h"
#include "game/tournament/week/TournamentUtils.h"
#include "SourceFolder.h"

#include <gtest/gtest.h>

TEST(TournamentRulesTest, PlacesMoveUpStayOrMoveDown)
{
    const auto moves = [](float part, int players, bool isProtected = false)
    {
        const TournamentSettingsSnapshot settings{.PercentToLeagueUp = part, .PercentToLeagueDown = part};
        std::string marks;
        for (int place = 1; place <= players; ++place)
            marks += "v.^"[int(TournamentUtils::GetLeagueChange(place, isProtected, settings, players)) + 1];
        return marks;
    };
    EXPECT_EQ(moves(0.2f, 30), "^^^^^^..................vvvvvv");
    EXPECT_EQ(moves(0.1f, 5), "^....");
    EXPECT_EQ(moves(0.5f, 3), "^^v");
    EXPECT_EQ(moves(0.2f, 1), "^");
    EXPECT_EQ(moves(0.5f, 3, true), "...");
}

TEST(TournamentRulesTest, ThePlayerWinsTiesAndLeaguesHaveEnds)
{
    const RoomSnapshot room{
        4, {{"a", {.Score = 10}}, {"b", {.Score = 10}}, {"me", {.Score = 10}}, {"c", {.Score = 12}}}};
    const TournamentRoomModel model(room, "me");
    EXPECT_EQ(model.SortedRoster.Keys(), (std::vector<std::string>{"c", "me", "a", "b"}));
    EXPECT_EQ(model.PlayerPlace, 2);
    EXPECT_EQ(model.SortedRoster.At("a").Score, 9);

    const TournamentSettingsSnapshot settings{.PercentToLeagueUp = 0.5f, .MaxLeagueSin = 7};
    EXPECT_EQ(TournamentUtils::GetNextLeague(6, false, settings, model).League, 7);
    EXPECT_EQ(TournamentUtils::GetNextLeague(7, false, settings, model).League, 7);
    EXPECT_EQ(TournamentUtils::GetNextLeague(7, false, settings, model).Change, LeagueChangeType::None);
}

TEST(TournamentRulesTest, EveryLeagueHasAllSixPrizes)
{
    const auto content = SourceFolder() / "content";
    const std::string text = ReadWholeFile(content / "configs/tournament_prize_config.json").value();
    const auto config = ReadRecord<TournamentPrizeConfig>(Json::Parse(text).At("config"));
    for (const LeagueType league : EnumValues<LeagueType>())
    {
        const TournamentRewardProvider prizes(config, league, 30);
        std::string kinds;
        for (int place = 1; place <= 30; ++place)
        {
            kinds += std::to_string(int(prizes.GetRewardTypeByPlace(place)));
            EXPECT_GT(prizes.GetReward(place).At(ContainerItemType::Coins), 0);
        }
        EXPECT_EQ(kinds, "012333334444444455555555555555");
        EXPECT_EQ(prizes.GetRewardProxyByPlace(9)->ChestId(), "tournament_" + EnumName(league) + "_SecondCoins");
    }
}

TEST(TournamentRulesTest, PlacesAndHiddenNamesAreWrittenShort)
{
    for (const auto& [place, text] : std::map<int, std::string>{
             {999, "999"}, {1000, "1.0K"}, {1250, "1.2K"}, {1350, "1.4K"}, {999'999, "1000.0K"}, {2'500'000, "2.5M"}})
        EXPECT_EQ(PlaceText(place), text);
    EXPECT_EQ(TournamentRosterElementView::GetStableDigits("abc"), 331);
}

TEST(TournamentRulesTest, APlayerEntersTheLeaderboardOrIsPlacedBelowIt)
{
    LeaderboardRosterDocument document;
    document.Count = 1050;
    for (int i = 0; i < 50; ++i)
        document.Roster.Add(std::to_string(i), {.Score = 249 - i});
    EXPECT_EQ(document.CalculatePlayerPlace(100), 550);
    EXPECT_EQ(document.CalculatePlayerPlace(200), 51);
    EXPECT_EQ(document.CalculatePlayerPlace(0), 1050);
    EXPECT_EQ(document.RankWith("me", {.Score = 200}).back().first, "49");
    const auto entered = document.RankWith("me", {.Score = 249});
    EXPECT_EQ(entered.size(), 50u);
    EXPECT_EQ(entered[1].first, "me");
}
