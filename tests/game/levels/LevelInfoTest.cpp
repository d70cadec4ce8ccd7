#include "game/levels/LevelsFixture.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "game/levels/DailyLevelInfo.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/levels/MainLevelInfo.h"

namespace
{
class LevelInfoTest : public LevelsFixture
{
protected:
    LevelInfoTest()
    {
        AddLevels(
            "Common", "",
            {{"a", R"({"w":"star"},{"w":"tar"},{"w":"art"},{"w":"art"},{"w":""})"},
             {"b", R"({"w":"rat"},{"w":"tar"})"}});
        AddLevels(
            "Crossword", "",
            {{"c", R"({"w":"star","h":true,"p":[0,0]},{"w":"art","h":false,"p":[0,2]},{"w":"tar","h":true,"p":[2,2]},)"
                   R"({"w":"rat","h":true,"p":[4,0]})"}});
        Common.Setup();
        Crosswords.Setup();
        Chosen.Id = "a";
    }

    MainLevelInfo Main(int id = 0) { return {id, Chosen, Chosen, Packs, Common, Config, Chance, Player, Levels}; }
    DailyLevelInfo Day() { return {Chosen, Chosen, Packs, Common, Config, Chance, Daily, Analytics}; }
    DepthSecretsLevelInfo Dived() { return {3, Chosen, Chosen, Crosswords, Config, Chance, Dive}; }

    static std::string Text(const LevelInfo& level) { return Join(level.Words, " "); }
};
}

TEST_F(LevelInfoTest, BuildsANewLevel)
{
    MainLevelInfo level = Main();
    EXPECT_EQ(Text(level), "art tar star");
    EXPECT_EQ(level.WordInfos().size(), 3u);
    std::u32string letters = level.Characters;
    std::sort(letters.begin(), letters.end());
    EXPECT_EQ(letters, U"arst");
    EXPECT_EQ(level.LevelId(), "a");
    EXPECT_EQ(level.ExtraData().AnalyticsPackId, "en_ver_3");
    EXPECT_TRUE(level.IsScoringLevel && level.IsTutorialLevel() && level.IsTutorialDialogInfoLevel());
    EXPECT_FALSE(Main(2).IsScoringLevel || Main(2).IsTutorialLevel() || Main(1).IsTutorialDialogInfoLevel());
    EXPECT_TRUE(Main(1).IsTutorialLevel());
}

TEST_F(LevelInfoTest, ContinuesABoardOnlyWhileSomethingIsLeftToFind)
{
    {
        MainLevelInfo level = Main();
        level.AddExtraWord("rats");
        level.AddExtraWord("rats");
        level.WordInfos()[0]->IsGuessed = true;
        level.WordInfos()[1]->Characters[1]->SetCharacterOpen();
        level.ExtraData().PlayTime = 12.3f;
        level.SetLevelOpened(true);
        level.SaveLevelInfoState();
    }
    Chosen.Id = "b";
    MainLevelInfo level = Main();
    EXPECT_EQ(level.LevelId(), "a");
    EXPECT_TRUE(level.IsReopen());
    EXPECT_EQ(level.AlreadyFoundWords(), (std::vector<std::string>{"rats", "art"}));
    EXPECT_EQ(level.WordInfos()[1]->GetFirstHiddenCharacterIndex(), 0);
    EXPECT_TRUE(level.WordInfos()[1]->IsCharacterOpen(1));
    EXPECT_FALSE(level.WordInfos()[1]->IsCharacterOpen(9));
    EXPECT_EQ(level.ExtraData().PlayTime, 12.3f);

    Player.LocaleName = "de";
    EXPECT_EQ(Main().LevelId(), "b");
    Player.LocaleName = "en";
    for (auto& word : level.WordInfos())
        word->IsGuessed = true;
    level.SaveLevelInfoState();
    EXPECT_EQ(Main().LevelId(), "b");
    for (const char* broken :
         {"{broken", R"({"Words":[{"Word":"art"}]})", R"({"Words":[{"Word":"art","Characters":[{}]}]})",
          R"({"Words":[{"Word":""}]})", R"({"Words":[{"Word":"a","Characters":[{}]},{"Word":"a","Characters":[{}]}]})"})
    {
        Player.BoardState = broken;
        EXPECT_EQ(Main().LevelId(), "b") << broken;
    }
}

TEST_F(LevelInfoTest, TakesWordsFromTheScriptUnlessTheyCannotBeFound)
{
    Chosen.Processed = {"star", "rat"};
    const MainLevelInfo level = Main();
    EXPECT_EQ(Text(level), "rat star");
    EXPECT_TRUE(level.ExtraData().IsPostProcessEnabled);
    EXPECT_EQ(level.ExtraData().AddedWords, std::vector<std::string>{"rat"});
    EXPECT_EQ(level.ExtraData().RemovedWords, (std::vector<std::string>{"tar", "art"}));

    for (const std::vector<std::string>& words : {std::vector<std::string>{"star", ""}, {""}, {"rat", "star", "rat"}})
    {
        Chosen.Processed = words;
        const MainLevelInfo unchanged = Main();
        EXPECT_EQ(Text(unchanged), "art tar star");
        EXPECT_FALSE(unchanged.ExtraData().IsPostProcessEnabled);
    }
}

TEST_F(LevelInfoTest, NeverStartsWithoutWords)
{
    Chosen.Id = "missing";
    EXPECT_THROW(Main(), MissingKey);
}

TEST_F(LevelInfoTest, ADayKeepsItsLevel)
{
    Daily.SelectedDate = DateTime(2026, 5, 3);
    EXPECT_FALSE(Day().IsLevelStarted);
    EXPECT_EQ(Daily.GetLastDailyLevelIds(), std::vector<std::string>{"a"});
    Chosen.Id = "b";
    DailyLevelInfo level = Day();
    EXPECT_EQ(Text(level), "art tar star");
    EXPECT_EQ(level.LevelId(), "b");
    level.SaveLevelInfoState();
    EXPECT_TRUE(Day().IsLevelStarted);

    Daily.SelectedDate = DateTime(2026, 5, 4);
    EXPECT_EQ(Text(Day()), "rat tar");
    // The board of another day is neither read nor overwritten.
    level.SaveLevelInfoState();
    EXPECT_TRUE(Day().IsLevelStarted);
}

TEST_F(LevelInfoTest, CrossingWordsShareTheirLetter)
{
    Chosen.Id = "c";
    DepthSecretsLevelInfo level = Dived();
    EXPECT_EQ(Text(level), "art rat tar star");
    EXPECT_EQ(level.Crossword.Height, 5);
    EXPECT_EQ(level.Crossword.Width, 5);
    EXPECT_EQ(level.SeparateWords, std::vector<std::string>{"rat"});
    const std::map<BoardIndex, BoardIndex> hidden{{{3, 2}, {0, 0}}, {{2, 0}, {0, 2}}};
    EXPECT_EQ(level.HiddenToShownCharacters, hidden);

    level.WordInfos()[3]->Characters[2]->SetCharacterOpen();
    EXPECT_TRUE(level.WordInfos()[0]->IsCharacterOpen(0));
    level.SaveLevelInfoState();
    DepthSecretsLevelInfo restored = Dived();
    restored.WordInfos()[2]->Characters[0]->SetCharacterOpen();
    EXPECT_TRUE(restored.WordInfos()[0]->IsCharacterOpen(0) && restored.WordInfos()[0]->IsCharacterOpen(2));

    Dive.BoardModel = "{}";
    EXPECT_FALSE(Dived().WordInfos()[0]->IsCharacterOpen(0));
}
