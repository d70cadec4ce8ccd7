#include "app/migrations/MigrationsManager.h"
#include "base/log/ExceptionLog.h"
#include "engine/resources/TextResources.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/RecordedReports.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/consent/rating/RateAppPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/levels/LevelInfoState.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

#include <gtest/gtest.h>

namespace
{
const TextResources& AddThreeAquariums(TextResources& texts)
{
    std::vector<AquariumInfo> aquariums;
    for (const AquariumId id : {AquariumId::Italy, AquariumId::France, AquariumId::PirateBay})
    {
        AquariumInfo& aquarium = aquariums.emplace_back();
        aquarium.AquariumId = id;
        for (int i = 0; i < 20; ++i)
            aquarium.Items.push_back({"item" + std::to_string(i)});
    }
    texts.Set("Configs/AquariumSettings", WriteRecord(aquariums));
    return texts;
}

// Saved data of an older version, in a game with packs of 20 levels, on 10 April.
class MigrationsTest : public testing::Test
{
protected:
    MigrationsTest() { _clock.SetUtcTicks(DateTime(2026, 4, 10, 12).Ticks()); }
    ~MigrationsTest() override { ExceptionLog::Clear(); }

    void Start(const char* current = "5.25")
    {
        MigrationsManager(_data, _packs, _aquariums, _time, _player, _analytics, nullptr)
            .UpdatePlayerSettings(AppVersion(current));
    }

    // The data must be the same after the update, after another start, and after the same update once more.
    void UpdateFrom(int version, const std::function<void()>& check)
    {
        for (const int stored : {version, int(_player.ApplicationVersion), version})
        {
            if (stored)
                _player.ApplicationVersion = stored;
            Start();
            EXPECT_EQ(_player.ApplicationVersion, 52500000);
            check();
        }
    }

    SavedGame Game() { return {_data, _packs, _aquariums, _time}; }

    ManualClock _clock;
    Clocks _clocks{_clock};
    MyDtTime _time{_clocks};
    Preferences _data;
    PacksConfig _packs{{{20}, {20}, {20}, {20}, {20}}};
    TextResources _texts;
    AquariumsMetaInfo _aquariums{AddThreeAquariums(_texts)};
    AppAnalytics _analytics;
    RecordedReports _reports{_analytics};
    PlayerSettings _player{_data, _packs, _analytics};
};

// The words of a board with their open letters: "cat(cat) dog(do)".
std::string Describe(const std::string& state)
{
    std::string text;
    for (const auto& word : LevelInfoHelper::DeserializeLevelInfoState(state).Words)
    {
        text += (text.empty() ? "" : " ") + word->Word + (word->IsGuessed ? "!(" : "(");
        for (size_t i = 0; i < word->Characters.size(); ++i)
            text += word->Characters[i]->IsCharacterOpen ? word->Word[i] : '-';
        text += ")";
    }
    return text;
}
}

TEST_F(MigrationsTest, KeepsLevelAndBoardOfTheOldestSaves)
{
    _data.SetInt("_UnlockedPackIden", 3);
    _data.SetInt("_UnlockedLevelIden3", 4);
    _data.SetString("_BoardStateen3", "cat\ncat;0;dog;2;bird;1");
    _data.SetInt("IsHintsTutorialShownPropertyName_NextCharacter", 1);
    UpdateFrom(
        24000000,
        [&]
        {
            EXPECT_EQ(_player.TotalLevelId, 64);
            EXPECT_EQ(Describe(_player.BoardState), "cat!(cat) dog(do-) bird(b---)");
            EXPECT_TRUE(_player.IsGameElementUnLock("SeaHorse"));
            EXPECT_EQ(_player.LocaleName, "en");
        });
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST_F(MigrationsTest, KeepsTheLevelWhateverElseIsBroken)
{
    _data.SetInt("_UnlockedPackIden", 1);
    _data.SetInt("_UnlockedLevelIden1", 4);
    _data.SetString("_DailyBonusSpinsCount", "x");
    UpdateFrom(30000000, [&] { EXPECT_EQ(_player.TotalLevelId, 24); });
    // One for each time that the old text was read.
    EXPECT_EQ(ExceptionLog::Entries().size(), 2u);
}

TEST_F(MigrationsTest, MovesStorableSpins)
{
    _data.SetString("_DailyBonusSpinsCount", R"({"Storable":2,"Collected":5})");
    _data.SetString("_DailyBonusUsedSpinsCount", R"({"Free":1})");
    _data.SetString("_DailyBonusFirstSpinsCount", R"({"Storable":3})");
    UpdateFrom(
        30000000,
        [&]
        {
            EXPECT_EQ(_data.GetString("_DailyBonusSpinsCount"), R"({"Collected":7})");
            EXPECT_EQ(_data.GetString("_DailyBonusUsedSpinsCount"), R"({"Free":1})");
            EXPECT_EQ(_data.GetString("_DailyBonusFirstSpinsCount"), R"({"Collected":3})");
        });
}

TEST_F(MigrationsTest, StartsTheCooldownOfTheRating)
{
    _data.SetInt("_UnlockedPackIden", 1);
    _data.SetInt("_UnlockedLevelIden1", 4);
    _data.SetString("_DelayRateAppProperty", "638000000000000000");
    _data.SetString("_QuestsActive", R"({"Daily":["a","b"],"Social":[]})");
    Start();
    const RateAppPlayerSettings rating(_data);
    EXPECT_EQ(rating.RateAppCooldownType, RateAppColldownType::Reject);
    EXPECT_EQ(rating.RateAppCooldownDays, 7);
    EXPECT_EQ(_player.TotalLevelId, 24);
    EXPECT_EQ(_data.GetString("_QuestsActive"), R"({"_":[{"k":0,"v":["a","b"]},{"k":3,"v":[]}]})");
}

TEST_F(MigrationsTest, DistributesTheStarsOfTheMonth)
{
    _data.SetInt("_l_TotalLevelId_en", 24);
    _data.SetInt("_MonthCollectionProgress", 40);
    _data.SetString("_MonthCollectionItems", R"({"pearl":1})");
    UpdateFrom(
        50100000,
        [&]
        {
            EXPECT_EQ(_player.TotalLevelId, 24);
            const CalendarMonthInfo month = DailyLevelPlayerSettings(_data).GetMonthInfo(2026, 4);
            EXPECT_EQ(month.GetStarsCount(), 30);
            EXPECT_TRUE(month.IsLevelCompleted(10));
            EXPECT_TRUE(month.IsLevelNotPlayed(11));
            // Two targets are reached, but only one item was stored.
            EXPECT_EQ(month.DailyLevelRewardInfos[0], (DailyLevelRewardInfo{true, "pearl"}));
            EXPECT_EQ(month.DailyLevelRewardInfos[1], DailyLevelRewardInfo());
        });
}

TEST_F(MigrationsTest, CountsTheTargetsOfTheAquarium)
{
    const std::tuple<int, int, int> cases[] = {{0, 0, 0}, {2, 1, 0}, {7, 1, 1}, {12, 1, 2}, {20, 2, 0}};
    for (const auto& [itemsOfSecond, aquarium, target] : cases)
    {
        AquariumPlayerSettings settings(_data, _aquariums);
        settings.SaveAquariumState(AquariumId::France, std::vector<std::string>(itemsOfSecond, "item"));
        SavedGame game = Game();
        Migration_5_6(game);
        EXPECT_EQ(settings.CurrentAquariumIndex, aquarium) << itemsOfSecond;
        EXPECT_EQ(settings.CurrentTargetIndex, target) << itemsOfSecond;
        EXPECT_EQ(settings.GetAquariumState(AquariumId::Italy).size(), aquarium ? 20u : 0u);
    }
    AquariumPlayerSettings settings(_data, _aquariums);
    settings.SaveAquariumState(AquariumId::PirateBay, std::vector<std::string>(20, "item"));
    SavedGame game = Game();
    Migration_5_6(game);
    EXPECT_EQ(settings.CurrentAquariumIndex, 2);
    EXPECT_EQ(settings.CurrentTargetIndex, 3);
}

TEST_F(MigrationsTest, ListsThePlannedReminders)
{
    _data.SetString("_NotificationsAnalyticsInfo", R"({"7":{"notificationId":"gift"}})");
    SavedGame game = Game();
    Migration_4_6(game);
    Migration_4_6(game);
    EXPECT_TRUE(_data.GetString("_NotificationsAnalyticsInfo").starts_with(R"({"_":[{"notificationId":"gift",)"));
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

TEST_F(MigrationsTest, ProtectsTheLevelOfEachLanguage)
{
    _data.SetInt("_l_TotalLevelId_ru", 57);
    _data.SetInt("_TotalDays", 3);
    UpdateFrom(
        50900000,
        [&]
        {
            EXPECT_EQ(_player.TotalLevelId.In("ru"), 57);
            EXPECT_EQ(_player.TotalLevelId.In("en"), 0);
            EXPECT_FALSE(_data.GetString("_l_TotalLevelId_ru").empty());
            EXPECT_FALSE(_data.HasKey("_TotalDays"));
        });
}

TEST_F(MigrationsTest, ReportsTheUpdateAndLeavesCurrentDataAlone)
{
    _player.ApplicationVersion = 50600000;
    Start("5.06");
    EXPECT_EQ(_data.Values().size(), 1u);
    EXPECT_FALSE(_reports.FindEvent("migrate_version"));

    Start("5.25");
    EXPECT_EQ(
        _reports.FindEvent("migrate_version")->Parameters.At("migrate_from_to").AsText(), "from_50600000_to_52500000");
    // Back to an older version.
    Start("5.18");
    EXPECT_EQ(_player.ApplicationVersion, 51800000);
}

TEST_F(MigrationsTest, ReadsBothFormsOfOldBoards)
{
    const std::pair<const char*, const char*> cases[] = {
        {"cat;fish\ncat;0;dog;2", "cat!(cat) dog(do-)"},
        {"head\ncat\ncat;;dog;0#2;bird;", "cat!(cat) dog(d-g) bird(----)"},
        {"cat\ncat;0;", "cat!(cat)"},
        {"cat\ndog;x", ""},
        {"cat\ndog;9", ""}};
    for (const auto& [old, board] : cases)
    {
        _data.SetString("_BoardStatede7", old);
        SavedGame game = Game();
        Migration_2_6(game);
        Migration_2_6(game);
        EXPECT_EQ(Describe(_data.GetString("_BoardStatede7")), board) << old;
    }

    LevelInfoState board;
    board.Words.push_back(std::make_shared<WordInfo>("cat"));
    for (int i = 0; i < 3; ++i)
        board.Words[0]->Characters[size_t(i)]->EventMechanicType = EventMechanicType(std::array{-1, 0, 2}[size_t(i)]);
    _data.SetString("_BoardStatede7", LevelInfoHelper::SerializeLevelInfoState(board));
    SavedGame game = Game();
    // The second run finds nothing to do.
    Migration_2_7(game);
    Migration_2_7(game);
    const LevelInfoState moved = LevelInfoHelper::DeserializeLevelInfoState(_data.GetString("_BoardStatede7"));
    EXPECT_EQ(moved.Words[0]->Characters[0]->EventMechanicType, EventMechanicType::None);
    EXPECT_EQ(moved.Words[0]->Characters[2]->EventMechanicType, EventMechanicType::Octopus);
}

TEST_F(MigrationsTest, MovesSpinsIntoTheInventory)
{
    _data.SetString("_DailyBonusStorableSpinsCount", R"({"Purchased":0,"Collected":3})");
    SavedGame game = Game();
    Migration_2_24(game);
    const InventoryPlayerSettings inventory(_data);
    EXPECT_EQ(inventory.ItemFreeSpinAmount, 3);
    EXPECT_FALSE(inventory.ItemPurchasedSpinAmount.IsStored());
}

TEST_F(MigrationsTest, ASecondRunLeavesConvertedQuestsAlone)
{
    _data.SetString("_QuestsSteps", R"({"a03":2})");
    _data.SetString("_QuestsComplete", R"(["d01"])");
    SavedGame game = Game();
    Migration_4_6(game);
    const PreferenceValues converted = _data.Values();
    Migration_4_6(game);
    EXPECT_EQ(_data.Values(), converted);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}
