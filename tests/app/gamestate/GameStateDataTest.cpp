#include "app/gamestate/DeepLinkGameStateDataProvider.h"
#include "app/gamestate/TextGameStateDataProvider.h"

#include <gtest/gtest.h>

TEST(GameStateDataTest, ReadsNamesAndValuesThatTakeTurns)
{
    const TextGameStateDataProvider state(" c ; 500;na; 1;en;120;ru;x");
    EXPECT_EQ(state.TryGet(GameStatePart::CoinsCount), "500");
    EXPECT_EQ(state.TryGet(GameStatePart::NoAds), "1");
    EXPECT_FALSE(state.TryGet(GameStatePart::ShellsCount));
    EXPECT_EQ(state.TryGetScores(), (OrderedMap<std::string, int>{{"en", 120}}));
    EXPECT_FALSE(TextGameStateDataProvider("c;500;na").TryGet(GameStatePart::CoinsCount));
}

TEST(GameStateDataTest, ALinkKnowsOnlyWhatItBrought)
{
    DeepLinkGameStateDataProvider link;
    link.SetParameter(GameStateParameterType::DiasableNoAds, "1");
    link.SetParameter(GameStateParameterType::Level, "no scores");
    EXPECT_EQ(link.TryGet(GameStatePart::NoAds), "1");
    EXPECT_FALSE(link.TryGet(GameStatePart::QuestsState));
    EXPECT_FALSE(link.TryGetScores());
    EXPECT_EQ(link.TryGet(GameStatePart::PlayerProfile), "");
}
