#include "game/play/judging/WordJudge.h"

#include "game/levels/LevelsFixture.h"
#include "game/levels/MainLevelInfo.h"

TEST_F(LevelsFixture, JudgesWords)
{
    AddLevels("Common", "", {{"a", R"({"w":"art"},{"w":"tar"},{"w":"star"})"}});
    Common.Setup();
    Chosen.Id = "a";
    MainLevelInfo level(0, Chosen, Chosen, Packs, Common, Config, Chance, Player, Levels);
    level.WordInfos().at(0)->IsGuessed = true;
    level.WordInfos().at(2)->Characters.at(1)->SetCharacterOpen();

    const struct
    {
        std::string Word;
        SelectWordResult Result;
        int Row = -1;
        int OpenLetters = 0;
    } cases[] = {
        {"tar", SelectWordResult::Found, 1},     {"STAR", SelectWordResult::Found, 2, 1},
        {"art", SelectWordResult::AlreadyFound}, {"Art", SelectWordResult::AlreadyFound},
        {"Rat", SelectWordResult::ExtraWord},    {"at", SelectWordResult::NotFound},
        {"tars", SelectWordResult::NotFound},    {"s", SelectWordResult::NotFound},
    };
    for (const auto& expected : cases)
    {
        const WordVerdict verdict = JudgeWord(level, expected.Word);
        EXPECT_EQ(verdict.Result, expected.Result) << expected.Word;
        EXPECT_EQ(verdict.Row, expected.Row) << expected.Word;
        EXPECT_EQ(verdict.OpenLetters, expected.OpenLetters) << expected.Word;
    }

    level.AddExtraWord("rat");
    EXPECT_EQ(JudgeWord(level, "Rat").Result, SelectWordResult::AlreadyFound);
}
