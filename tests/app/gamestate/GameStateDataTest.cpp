#include "app/gamestate/DeepLinkGameStateDataProvider.h"
#include "app/gamestate/PrefsGameStateDataProvider.h"
#include "app/gamestate/TextGameStateDataProvider.h"
#include "game/cove/MainMenuFixture.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"

using DeviceStateTest = MainMenuFixture;

TEST(GameStateDataTest, ReadsAlternatingNamesAndValues)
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

TEST_F(DeviceStateTest, ReturnsCollectionsAndCalendarRewards)
{
    Get<CollectionsPlayerSettings>().AddCompleteItem("pearl");
    Get<CalendarRewardPlayerSettings>().SetSnapshot({3, true, DateTime(2026, 3, 2), {2}, 0});
    const auto device = Player.Services().New<PrefsGameStateDataProvider>();
    EXPECT_EQ(device->TryGet(GameStatePart::CollectionsState), R"({"c":{"pearl":false}})");
    const Json week = Json::Parse(device->TryGet(GameStatePart::CalendarRewardState).value());
    EXPECT_EQ(week.At("DayProgress").AsInt(), 3);
    EXPECT_EQ(week.At("IsCollect").AsInt(), 1);
    EXPECT_EQ(week.At("RewardVideoDays").Write(), "[2]");
}
