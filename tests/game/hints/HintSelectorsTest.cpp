#include "base/random/Random.h"
#include "base/text/Split.h"
#include "game/hints/choosing/UserChooseHintOverrides.h"
#include "game/hints/selectors/RandomCharSelectors.h"
#include "game/hints/selectors/WordSelectors.h"

#include <gtest/gtest.h>

namespace
{
// A board written as a line: words separated by spaces, "_" for a closed letter, "o" for an open one, "v" for one with
// a video badge, "f" for one with a fish, "e" for one with an item of an event. Two equal digits are one closed letter
// where two words cross. Words are called a, b, c …; "b0" is the first letter of the second word.
struct LineBoard
{
    explicit LineBoard(const std::string& line)
    {
        std::map<char, std::shared_ptr<CharacterInfo>> crossings;
        for (const std::string& text : Split(line, " "))
        {
            WordInfo& word = Records.emplace_back(text);
            word.Word = std::string(1, char('a' + Words.size()));
            for (size_t i = 0; i < text.size(); ++i)
            {
                CharacterInfo& letter = *word.Characters[i];
                letter.IsCharacterOpen = text[i] == 'o';
                letter.HintType = text[i] == 'v' ? HintType::CellHint1 : HintType::None;
                letter.DailyFishSpriteIndex = text[i] == 'f' ? 0 : CharacterInfo::EmptyDailyFishSpriteIndex;
                letter.EventMechanicType = text[i] == 'e' ? EventMechanicType::StarWord : EventMechanicType::None;
                if (std::isdigit(text[i]))
                    word.Characters[i] = crossings.emplace(text[i], word.Characters[i]).first->second;
            }
            Words.push_back(&word);
        }
    }

    std::deque<WordInfo> Records;
    BoardWords Words;
};

std::string NamesOfLetters(const HintLetters& letters)
{
    std::string text;
    for (const HintLetter& letter : letters)
        text += (text.empty() ? "" : " ") + letter.Word->Word + std::to_string(letter.CharIndex);
    return text;
}

// The words that the selector chooses when it is used this many times in a row.
std::string WordsChosen(ICharacterHintWordsSelector&& selector, const std::string& line, int uses = 1)
{
    const LineBoard board(line);
    std::string text;
    while (uses-- > 0)
        for (const WordInfo* word : selector.SelectWordsToHint(board.Words))
            text += word->Word;
    return text;
}

std::string LettersChosen(ICharacterHintCharsSelector&& selector, const std::string& line)
{
    const LineBoard board(line);
    return NamesOfLetters(selector.SelectCharacters(HintStrategyHelper::UnGuessedWords(board.Words)));
}
}

TEST(HintSelectorsTest, WordsComeInTheirOrder)
{
    using Earliest = MinLengthWordsWithMinCharHiddenIndexSelector;
    using BesideBadge = MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector;
    EXPECT_EQ(WordsChosen(AllUnGuessedWordsSelector(), "___ ooo o___"), "ac");
    EXPECT_EQ(WordsChosen(Earliest(), "oo_ ooo o__ ____"), "dca");
    EXPECT_EQ(WordsChosen(Earliest(2), "oo_ ooo o__ ____"), "dc");
    EXPECT_EQ(WordsChosen(BesideBadge(), "voo oo__"), "b");
    EXPECT_EQ(WordsChosen(BesideBadge(), "ooo oovo"), "b");
    EXPECT_EQ(WordsChosen(WordWithDailyFishSelector(), "___ oof o_f_"), "c");
    EXPECT_EQ(WordsChosen(WordWithDailyFishSelector(), "o__ ___"), "b");
    EXPECT_EQ(WordsChosen(FishWordAndOtherMinLengthWordSelector(), "_____ ___ __f_"), "cba");
    EXPECT_EQ(WordsChosen(IterateThroughWordsWordSelector(), "_____ ___ ooo ____", 4), "bdab");
    EXPECT_EQ(WordsChosen(MinLengthWordWithOpenLettersSelector(), "___ ___ _____", 3), "aba");
    EXPECT_EQ(WordsChosen(MinLengthWordWithOpenLettersSelector(), "___ _o___ _____ o____", 3), "bdb");
    EXPECT_EQ(WordsChosen(CellHint1WordSelector(), "___ o_v"), "b");
    EXPECT_EQ(WordsChosen(CellHint1WordSelector(), "fe_ o__"), "b");
    EXPECT_EQ(WordsChosen(CellHint1WordSelector(), "ofe"), "");

    for (const auto& [line, word] : {std::pair("1__ 1__ o__", "c"), {"1__ 1__ ooo", ""}})
    {
        CellHint1WordSelector inCrossword;
        inCrossword.SetLevelInfo({true, {"c"}});
        EXPECT_EQ(WordsChosen(std::move(inCrossword), line), word);
    }

    Random random(1);
    EXPECT_EQ(WordsChosen(RandomWordWithMinCharHiddenIndexSelector(random), "oo_ o__ ooo", 3), "bbb");
    EXPECT_EQ(WordsChosen(RandomWordWithMinCharHiddenIndexSelector(random), "ooo"), "");
    EXPECT_EQ(WordsChosen(MinLengthWordWithOpenLettersSelector(), "ooo"), "");
    EXPECT_EQ(WordsChosen(FishWordAndOtherMinLengthWordSelector(), "ooo"), "");
}

TEST(HintSelectorsTest, LettersAreTakenInPasses)
{
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(4), "o__ ___"), "a1 b0 a2 b1");
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(-1), "o__ ___ oo_"), "a1 b0 c2");
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(5), "o__ oo_"), "a1 b2 a2");
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(1), "v__"), "a1");
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(1), "ovo"), "a1");
    EXPECT_EQ(LettersChosen(NextHiddenCharSelector(1), "ooo"), "");
    EXPECT_EQ(LettersChosen(CrosswordFirstCharsSelector(2), "1___ 1__"), "b0 b1");
    EXPECT_EQ(LettersChosen(CellHint1CharacterSelector(1), "__v"), "a2");
    EXPECT_EQ(LettersChosen(CellHint1CharacterSelector(1), "fe_"), "a2");
    EXPECT_EQ(LettersChosen(SequentialCharSelector(3), "ooof ___"), "a3 b0 b1");
    EXPECT_EQ(LettersChosen(FirstCharAllUnguessedWordsSelector(), "v__ ooo o__"), "a1 c1");
    EXPECT_EQ(LettersChosen(FirstCharAllUnguessedWordsSelector(), "oov"), "a2");
}

TEST(HintSelectorsTest, TheWordWithAFishIsNeverForcedFirstOrTwiceInARow)
{
    Random random(1);
    FishFirstCharsSelector selector(3, random);
    const LineBoard board("___ ___ __f");
    int forced = 0;
    bool mayBeForced = false;
    for (int use = 0; use < 100; ++use)
    {
        const std::string letters = NamesOfLetters(selector.SelectCharacters(board.Words));
        const bool isForced = letters != "a0 b0 c0";
        EXPECT_TRUE(!isForced || (mayBeForced && letters == "c0 c1 a0")) << letters;
        mayBeForced = !isForced;
        forced += isForced;
    }
    EXPECT_GT(forced, 40);
}

// With any random numbers, each selector returns the right number of different closed cells and keeps its rule.
TEST(HintSelectorsTest, RandomLettersFollowTheRules)
{
    for (uint32_t seed = 1; seed <= 40; ++seed)
    {
        Random random(seed);
        const auto expect = [&](auto selector, const char* line, size_t count, const char* pattern, int place)
        {
            const LineBoard board(line);
            if constexpr (std::is_base_of_v<ILevelRequiredHintComponent, decltype(selector)>)
                selector.SetLevelInfo({.IsCrossword = true});
            const HintLetters letters = selector.SelectCharacters(board.Words);
            std::set<const CharacterInfo*> cells;
            for (const HintLetter& letter : letters)
                if (!letter.Info().IsCharacterOpen)
                    cells.insert(&letter.Info());
            const std::string names = NamesOfLetters(letters);
            EXPECT_TRUE(letters.size() == count && cells.size() == count) << line << ": " << names;
            EXPECT_EQ(int(names.find(pattern)), place) << line << ": " << names;
        };
        constexpr int Nowhere = -1;
        expect(RandomCharsFromAllPositionsSelector(3, true, false, random), "v__ o_", 3, "a0", Nowhere);
        expect(RandomCharsFromAllPositionsSelector(3, true, false, random), "fv", 2, "a1 a0", 0);
        expect(RandomCharsFromAllPositionsSelector(3, true, false, random), "1o2 1oo 2oo", 2, "b", Nowhere);
        expect(CellHint3RandomCharacterSelector(3, random), "__v__", 3, "a2", 0);
        expect(CellHint3RandomCharacterSelector(3, random), "oof", 0, "", 0);
        expect(NextHiddenCharWithRandomCharsSelector(1, 2, random), "___ ___ ___", 3, " a", Nowhere);
        expect(NextHiddenCharWithRandomCharsSelector(1, 2, random), "____", 3, "a0", 0);
        expect(FishFirstCharsWithRandomCharsSelector(2, 1, random), "___ _f_ ___", 3, " a0 c", 2);
        expect(FishRandomCharsSelector(3, random), "___ ovf", 3, "b2", 0);
        expect(RandomCharSelector(random), "o_o __", 2, "a1 b", 0);
        expect(CrosswordRandomCharsSelector(5, random), "1_2 1oo 2vo", 4, "c1", 9);
        expect(CrosswordSequentialRandomCharsSelector(3, random), "1___ 1__", 3, " b", 2);
        EXPECT_EQ(LettersChosen(CrosswordRandomCharsSelector(3, random), "___"), "");
    }
}

TEST(HintSelectorsTest, ATapOpensSomethingOrIsRefused)
{
    Random random(1);
    const auto tap = [](IUserChooseHintApplyOverride&& rule, const char* line, bool isCrossword = true)
    {
        const LineBoard board(line);
        const HintLetter first{board.Words.front(), 0};
        const HintLevel level{.IsCrossword = isCrossword};
        return rule.CanUseHintOn(level, board.Words, first)
                   ? NamesOfLetters(rule.OverrideUsedHint(level, board.Words, first))
                   : "refused";
    };
    EXPECT_EQ(tap(EmptyUserChooseHintOverride(), "___"), "a0");
    EXPECT_EQ(tap(EmptyUserChooseHintOverride(), "o__"), "refused");
    EXPECT_EQ(tap(FullWordUserChooseHintOverride(), "o__"), "a1 a2");
    EXPECT_EQ(tap(FullWordUserChooseHintOverride(), "ooo"), "refused");
    EXPECT_EQ(tap(CrosswordFullWordUserChooseHintOverride(random), "1__ oo1_"), "b2 b3");
    EXPECT_EQ(tap(CrosswordFullWordUserChooseHintOverride(random), "__1 oo1_"), "a0 a1 a2");
    EXPECT_EQ(tap(CrosswordFullWordUserChooseHintOverride(random), "ooo ___"), "refused");
    EXPECT_EQ(tap(CrosswordFullWordUserChooseHintOverride(random), "___", false), "refused");

    std::set<std::string> ofEquals;
    for (int i = 0; i < 20; ++i)
        ofEquals.insert(tap(CrosswordFullWordUserChooseHintOverride(random), "1o 1o"));
    EXPECT_EQ(ofEquals, (std::set<std::string>{"a0", "b0"}));
}
