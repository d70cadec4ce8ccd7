#include "kit/player/PlayerSettings.h"

#include "base/log/ExceptionLog.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/RecordedReports.h"
#include "game/consent/rating/RateAppPlayerSettings.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/application/AppVersion.h"
#include "kit/player/OldPlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
class PlayerSettingsTest : public testing::Test
{
protected:
    ~PlayerSettingsTest() override { ExceptionLog::Clear(); }

    Preferences _preferences;
    AppAnalytics _analytics;
    RecordedReports _heard{_analytics};
    PacksConfig _packs{{{10}, {20}, {30}}};
    PlayerSettings _player{_preferences, _packs, _analytics};
    OldPlayerSettings _old{_preferences};
};
}

TEST_F(PlayerSettingsTest, ProtectsNumbersAndReadsBrokenOnesAsAbsent)
{
    _player.CoinsCount = -15;
    EXPECT_EQ(_preferences.GetString("_CoinsAmount"), "VGVzc2FDb3ZlMSMtMTU=");
    EXPECT_EQ(_player.CoinsCount, -15);

    // The marker alone, a foreign text and a number of another type are not even logged.
    _preferences.SetString("_CoinsAmount", "VGVzc2FDb3ZlMSM=");
    EXPECT_EQ(_player.CoinsCount, 0);
    _preferences.SetString("_CoinsAmount", "MTU=");
    EXPECT_EQ(_player.CoinsCount, 0);
    _preferences.SetInt("_CoinsAmount", 15);
    EXPECT_EQ(_player.CoinsCount, 0);
    EXPECT_TRUE(ExceptionLog::Entries().empty());

    for (const char* broken : {"no Base64", "VGVzc2FDb3ZlMSMyMTQ3NDgzNjQ4", "VGVzc2FDb3ZlMSM1eA=="})
    {
        _preferences.SetString("_CoinsAmount", broken);
        EXPECT_EQ(_player.CoinsCount, 0) << broken;
    }
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
}

TEST_F(PlayerSettingsTest, KeepsAnOwnProgressForEachLanguage)
{
    _player.TotalLevelId = 35;
    _player.IsGameElementUnLock("Crab") = true;
    _player.LocaleName = "ru";
    EXPECT_EQ(_player.TotalLevelId, 0);
    EXPECT_FALSE(_player.IsGameElementUnLock("Crab"));
    EXPECT_EQ(_player.TotalLevelId.In("en"), 35);
    EXPECT_TRUE(_preferences.HasKey("_l_TotalLevelId_en"));
    EXPECT_TRUE(_preferences.HasKey("_IsGameElementUnLock_Crab_en"));
}

TEST_F(PlayerSettingsTest, SpendsNoMoreCoinsThanThereAre)
{
    const Json source = Json::Parse(R"({"source":"shop"})");
    _player.CoinsCount = 10;
    EXPECT_FALSE(_player.TryChangeCoinsCount(-11, source));
    EXPECT_TRUE(_player.TryChangeCoinsCount(0, source));
    EXPECT_FALSE(_heard.FindEvent("coins_change"));
    EXPECT_TRUE(_player.TryChangeCoinsCount(-10, source));
    EXPECT_EQ(_player.CoinsCount, 0);
    EXPECT_EQ(_heard.FindEvent("coins_change")->Parameters.At("delta").AsInt(), -10);
}

TEST_F(PlayerSettingsTest, RemembersTheLastWords)
{
    FoundWordsPlayerSettings settings(_preferences);
    _preferences.SetString("_LastWordsFoundPropertyNameen", "cat#1;bad;#0;dog#0");
    EXPECT_EQ(settings.LastWordsFound(), (std::vector<FoundWord>{{"cat", true}, {"dog", false}}));
    settings.AddLastFoundWord("bird", true, 2);
    EXPECT_EQ(settings.LastWordsFound(), (std::vector<FoundWord>{{"dog", false}, {"bird", true}}));
}

TEST_F(PlayerSettingsTest, RestoresACloudCopyWithoutLosingPurchasesOrBoards)
{
    _player.SetNoAds(true);
    _player.TotalLevelId = 7;
    _player.BoardState = "english board";
    _player.TotalLevelId.In("ru") = 7;
    _player.BoardState.In("ru") = "russian board";
    _player.TotalLevelId.In("de") = 3;
    _player.SetSnapshot(
        ReadRecord<GeneralSettingsSnapshot>(R"({"Levels":{"en":7,"ru":9},"Coins":50,"IsWelcomeGiftCollected":true})"));

    EXPECT_TRUE(_player.NoAds());
    EXPECT_EQ(_player.BoardState, "english board");
    EXPECT_EQ(_player.BoardState.In("ru"), "");
    EXPECT_EQ(
        WriteRecord(_player.GetSnapshot()),
        R"({"Levels":{"en":7,"ru":9,"de":3,"fr":0,"es":0,"pt":0,"it":0,"uk":0},"Coins":50,"NoAds":true,)"
        R"("IsWelcomeGiftCollected":true})");
}

TEST_F(PlayerSettingsTest, KeepsDatesAndGoods)
{
    EXPECT_EQ(_player.InstallDateTime(), DateTime(1969, 12, 31, 23));
    const DateTime date(2026, 3, 1, 10, 0, 0, DateKind::Utc);
    SessionPlayerSettings sessions(_preferences);
    sessions.LastSessionDateUtc = date;
    EXPECT_EQ(_preferences.GetString("_LastSessionDateUtc"), std::to_string(date.Ticks() | 1ll << 62));
    EXPECT_EQ(sessions.LastSessionDateUtc, date);
    _preferences.SetString("_LastSessionDateUtc", "yesterday");
    EXPECT_EQ(sessions.LastSessionDateUtc, DateTime());

    ManualClock clock;
    const Clocks clocks(clock);
    const MyDtTime time(clocks);
    PurchasesPlayerSettings purchases(_preferences, time);
    purchases.Goods("offer") = {{{ContainerItemType::Coins, 100}}, "shop", CurrencySourceType::Shop};
    EXPECT_EQ(_preferences.GetString("_$_offer"), R"({"Goods":{"Coins":100},"Source":"shop","SourceType":5})");
    EXPECT_EQ(purchases.Goods("offer").Get().Goods.At(ContainerItemType::Coins), 100);
    purchases.Goods("offer").Delete();
    EXPECT_FALSE(purchases.Goods("offer").IsStored());
}

TEST_F(PlayerSettingsTest, KeepsUsedLinksAndOldFriends)
{
    EXPECT_FALSE(_old.IsDeepLinkGuidUsed(""));
    _old.AddUsedDeepLinkGuid("0f8fad5b-d9cb-469f-a165-70867728950e");
    _old.AddUsedDeepLinkGuid("7c9e6679-7425-40de-944b-e07fc1f90ae7");
    EXPECT_TRUE(_old.IsDeepLinkGuidUsed("0F8FAD5B-D9CB-469F-A165-70867728950E"));
    EXPECT_FALSE(_old.IsDeepLinkGuidUsed("0f8fad5b"));

    _preferences.SetString("_FriendsInfo", "mia 250 False 100 1 2 3; bot7 40 true 80 x;;broken 5");
    const std::vector<PlayerInfo> friends = _old.FriendsInfoList;
    EXPECT_EQ(friends, (std::vector<PlayerInfo>{{"mia", 250, false, 100, 1, 2, 3}, {"bot7", 40, true, 80}}));
    _old.FriendsInfoList = friends;
    EXPECT_EQ(_preferences.GetString("_FriendsInfo"), "mia 250 False 100 1 2 3;bot7 40 True 80 0 0 0");
}

TEST(AppVersionTest, PacksItsPartsFromTheLeft)
{
    const std::pair<const char*, int> cases[] = {
        {"1", 10000000},     {"2.5", 25000000},   {"2.11.01", 21101000},  {"2.5.3", 25030000},
        {"3.1.9", 31090000}, {"2.123", 20000000}, {"5.25.100", 52500000}, {"5.25.10.7.9", 52510700}};
    for (const auto& [text, packed] : cases)
        EXPECT_EQ(AppVersion(text).Value, packed) << text;
    EXPECT_ANY_THROW(AppVersion("5."));
    EXPECT_ANY_THROW(AppVersion("5.x"));
}

TEST_F(PlayerSettingsTest, OldValuesReadAsTheyAlwaysHave)
{
    const DateTime now(2026, 3, 2);
    EXPECT_EQ(RateAppPlayerSettings(_preferences).DelayRateAppDateTime(now).Get(), DateTime(2026, 3, 1));
    EXPECT_EQ(_old.LastBotsSimulationDate(now).Get(), now);
    EXPECT_EQ(_old.LastATTRequestDate(now).Get(), now);
    _preferences.SetString("_attRequestDate", "");
    EXPECT_EQ(_old.LastATTRequestDate(now).Get(), DateTime());
    _preferences.SetInt("_IsRatingAlreadyPressed", 2);
    EXPECT_FALSE(TournamentPlayerSettings(_preferences).IsRatingAlreadyPressed);
}
