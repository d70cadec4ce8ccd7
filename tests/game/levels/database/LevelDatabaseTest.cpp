#include "game/levels/LevelsFixture.h"

namespace
{
class LevelDatabaseTest : public LevelsFixture
{
protected:
    LevelDatabaseTest()
    {
        AddLevels(
            "Common", R"({"id":"en_base_res_1_1","nm":1,"wc":2},{"id":"x","nm":2,"wc":1})",
            {{"en_base_res_1_1", R"({"w":"art"},{"w":"rat"})"},
             {"x", R"({"w":"tar"})"},
             {"empty", R"({"w":""})"},
             {"endless", R"({"w":")" + std::string(300'000, 'a') + "\"}"}});
    }

    std::string FirstWord(const std::string& levelId) { return Common.GetLevel(levelId).at(0).Word; }

    const std::string Meta = "Levels4/Common/en/meta.json";
};
}

TEST_F(LevelDatabaseTest, CopiesItsDocumentsAndPrefersThoseOfThePlayer)
{
    Common.Setup();
    EXPECT_TRUE(PlayerFiles.Exists(Meta) && PlayerFiles.Exists("Levels4/Common/en/words_list.json"));
    EXPECT_EQ(Common.GetMetadataVersion(), "en_ver_3");
    EXPECT_TRUE(Common.HasWord("star"));
    EXPECT_FALSE(Common.HasWord("Star"));
    EXPECT_EQ(FirstWord("x"), "tar");

    PlayerFiles.Write("Levels4/Common/en/x.json", R"({"ver":9,"data":[{"w":"new"}]})");
    CommonLevelsDatabase next(Texts, PlayerFiles, Time, Levels, Player);
    next.Setup();
    EXPECT_EQ(next.GetLevel("x").at(0).Word, "new");
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST_F(LevelDatabaseTest, KeepsEachWordOnceAndInTheOrderInWhichTheyCome)
{
    auto& levels = Common.Current();
    levels.AddWords({"zest", "art", "ace", "zest"});
    const std::vector<std::string> words{"art", "rat", "tar", "star", "zest", "ace"};
    EXPECT_EQ(levels.GetAllWords(), words);
    EXPECT_EQ(levels.GetWordFromListAt(4), "zest");
    EXPECT_TRUE(std::ranges::all_of(words, [&](const std::string& word) { return levels.HasWord(word); }));
    EXPECT_FALSE(levels.HasWord("zen"));
}

// Ids can come from a server's script. None may open another document, and the player always gets a level.
TEST_F(LevelDatabaseTest, TakesTheNextLevelWhenAnIdCannotBeLoaded)
{
    Common.Setup();
    PlayerFiles.Write("x.json", "{}");
    for (const std::string id :
         {"", "meta", "words_list", "../x", "../../../x", "a\\x", "c:x", "x\n", "no", "empty", "endless"})
        EXPECT_EQ(FirstWord(id), "art") << id;
    EXPECT_TRUE(PlayerFiles.Exists(Meta) && PlayerFiles.Exists("Levels4/Common/en/words_list.json"));
    EXPECT_TRUE(PlayerFiles.Exists("x.json"));

    Player.TotalLevelId = 5;
    EXPECT_THROW(Common.GetLevel("no"), MissingKey);
}

TEST_F(LevelDatabaseTest, ReplacesBrokenDocumentsAndAsksForTheUpdatesAgain)
{
    for (const char* broken :
         {R"({"ver":8,"data":[{"id")", R"({"ver":8,"data":[{"id":"x"},{"id":"x"}]})", R"({"ver":8})", ""})
    {
        Levels.LastCommonLevelsDatabaseUrlId = "2026-05-01";
        PlayerFiles.CreateFolder("Levels4/Common/en");
        PlayerFiles.Write(Meta, broken);
        CommonLevelsDatabase database(Texts, PlayerFiles, Time, Levels, Player);
        database.Setup();
        EXPECT_EQ(database.GetMetadataVersion(), "en_ver_3") << broken;
        EXPECT_EQ(Levels.LastCommonLevelsDatabaseUrlId, "2025-01-01") << broken;
    }
    EXPECT_THROW(Common.GetByLocale("fr"), ArgumentError);
}

TEST_F(LevelDatabaseTest, DropsDownloadsThatAreOlderThanTheGame)
{
    const std::pair<const char*, bool> cases[] = {{"2024-12-31", true}, {"2025-01-01", false}, {"2025-02-01", false}};
    for (const auto& [lastId, isDropped] : cases)
    {
        Levels.LastCommonLevelsDatabaseUrlId = lastId;
        PlayerFiles.CreateFolder("Levels4/Common/en");
        PlayerFiles.Write(Meta, R"({"ver":2,"data":[]})");
        const CommonLevelsDatabase database(Texts, PlayerFiles, Time, Levels, Player);
        EXPECT_EQ(PlayerFiles.Exists(Meta), !isDropped) << lastId;
        EXPECT_EQ(Levels.LastCommonLevelsDatabaseUrlId, isDropped ? "2025-01-01" : lastId);
    }
}

TEST_F(LevelDatabaseTest, TellsWhenTheCurrentLanguageChanges)
{
    int updates = 0;
    Common.OnMetadataUpdatedEvent.Add([&] { ++updates; });
    Common.Setup();
    Common.GetByLocale("de").UpdateMetadata({"y", 3, 4});
    EXPECT_EQ(updates, 0);
    Common.GetByLocale("en").UpdateMetadata({"x", 7, 4});
    EXPECT_EQ(updates, 1);
    EXPECT_EQ(Common.GetMetadata("x").Number, 7);
    EXPECT_EQ(Common.GetMetadataAll().Count(), 2u);
}
