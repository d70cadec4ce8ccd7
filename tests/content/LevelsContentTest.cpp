#include "game/levels/LevelsFixture.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/levels/MainLevelInfo.h"
#include "game/play/board/BoardLayout.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>
#include <array>
#include <set>
#include <utility>

namespace
{
// The space for the words on the smallest board, and the smallest slot that players can still read and tap.
constexpr Vec2 SmallestBoard{1000, 720};
constexpr float SmallestSlot = 64;

// The packaged levels of one language, played as a player would.
class LevelsContentTest : public LevelsFixture, public testing::WithParamInterface<std::string_view>
{
protected:
    LevelsContentTest() { Player.LocaleName = std::string(GetParam()); }

    std::u32string Alphabet() const
    {
        static const std::map<std::string, std::u32string> special = {
            {"de", U"äöü"},
            {"es", U"ñ"},
            {"pt", U"ç"},
            {"ru", U"абвгдежзийклмнопрстуфхцчшщъыьэюя"},
            {"uk", U"абвгґдеєжзиіїйклмнопрстуфхцчшщьюя"}};
        const std::string language(GetParam());
        const auto letters = special.find(language);
        const bool isLatin = language != "ru" && language != "uk";
        return (isLatin ? U"abcdefghijklmnopqrstuvwxyz" : U"") +
               (letters == special.end() ? std::u32string() : letters->second);
    }

    // Spells every word with the letters of the wheel, as a finger does, until nothing is left to find.
    void Solve(LevelInfo& level, const std::u32string& alphabet) const
    {
        EXPECT_TRUE(level.Words.size() >= 2 && level.Words.size() <= 12) << level.LevelId();
        EXPECT_TRUE(level.Characters.size() >= 3 && level.Characters.size() <= 7) << level.LevelId();
        EXPECT_EQ(std::set(level.Words.begin(), level.Words.end()).size(), level.Words.size()) << level.LevelId();
        EXPECT_EQ(CountCharacters(level.Words.back()), level.Characters.size())
            << level.LevelId() << " has letters that its longest word does not need";
        for (const auto& word : level.WordInfos())
        {
            const std::u32string letters = ToLetters(word->Word);
            EXPECT_GE(letters.size(), 3u) << level.LevelId();
            EXPECT_EQ(letters.find_first_not_of(alphabet), letters.npos) << level.LevelId() << ": " << word->Word;
            EXPECT_TRUE(level.HasWordInDictionary(word->Word)) << level.LevelId() << ": " << word->Word;
            std::u32string wheel = level.Characters;
            for (size_t i = 0; i < letters.size(); ++i)
            {
                const size_t place = wheel.find(letters[i]);
                ASSERT_NE(place, wheel.npos) << level.LevelId() << ": " << word->Word;
                wheel.erase(place, 1);
                word->Characters.at(i)->SetCharacterOpen();
            }
            EXPECT_FALSE(word->HasHiddenCharacter());
            word->IsGuessed = true;
        }
        EXPECT_FALSE(level.State.HasUnguessedWord());
    }

    CommonLevelsDatabase Levels{Packed, PlayerFiles, Time, LevelsFixture::Levels, Player};
    CrosswordLevelsDatabase Dives{Packed, PlayerFiles, Time, LevelsFixture::Levels, Dive};
};

// Lays the words out and looks at every row and column as a player reads them.
void CheckCrossword(const std::string& id, const CrosswordModel& crossword)
{
    constexpr int Size = 8;
    std::array<std::array<char32_t, Size + 1>, Size + 1> cells{};
    std::set<std::array<int, 4>> places; // horizontal, line, from, length
    std::set<std::array<int, 3>> taken;  // horizontal, row, column
    CrosswordCell first{Size, Size};
    for (const CrosswordWordModel& word : crossword.Words)
    {
        const auto [row, column] = word.Position;
        first = {std::min(first.Row, row), std::min(first.Column, column)};
        const std::u32string letters = ToLetters(word.Word);
        places.insert(
            {word.IsHorizontal, word.IsHorizontal ? row : column, word.IsHorizontal ? column : row,
             int(letters.size())});
        size_t letter = 0;
        for (const CrosswordCell& place : word.GeneratePositions())
        {
            ASSERT_TRUE(place.Row >= 0 && place.Row < Size && place.Column >= 0 && place.Column < Size) << id;
            EXPECT_TRUE(taken.insert({word.IsHorizontal, place.Row, place.Column}).second)
                << id << " has words in one line";
            char32_t& cell = cells[size_t(place.Row)][size_t(place.Column)];
            EXPECT_TRUE(cell == 0 || cell == letters[letter]) << id << " has a false crossing";
            cell = letters[letter++];
        }
    }
    EXPECT_EQ(first, CrosswordCell()) << id;

    for (const bool isHorizontal : {false, true})
        for (int line = 0; line < Size; ++line)
            for (int at = 0, length = 0; at <= Size; ++at)
            {
                if (isHorizontal ? cells[size_t(line)][size_t(at)] : cells[size_t(at)][size_t(line)])
                {
                    ++length;
                    continue;
                }
                EXPECT_TRUE(length < 2 || places.contains({isHorizontal, line, at - length, length}))
                    << id << " has letters side by side that are no word";
                length = 0;
            }
}
}

TEST_P(LevelsContentTest, MainAndDailyLevelsCanBeSolved)
{
    const std::u32string alphabet = Alphabet();
    int last = 0;
    int fullDailyLevels = 0;
    std::vector<std::string> yesterday;
    std::map<std::string, int> asked;
    for (const auto& [id, metadata] : Levels.GetMetadataAll())
    {
        if (metadata.Number == 0)
            fullDailyLevels += metadata.WordsCount >= 8;
        else
        {
            EXPECT_EQ(metadata.Number, ++last);
            EXPECT_EQ(id, Format("{0}_base_res_{1}_1", GetParam(), last));
        }
        Chosen.Id = id;
        MainLevelInfo level(
            metadata.Number - 1, Chosen, Chosen, Packs, Levels, Config, Chance, Player, LevelsFixture::Levels);
        EXPECT_EQ(int(level.Words.size()), metadata.WordsCount) << id;
        std::vector<int> lengths;
        for (const std::string& word : level.Words)
            lengths.push_back(int(CountCharacters(word)));
        EXPECT_GE(LayoutColumns(lengths, SmallestBoard).CellSize, SmallestSlot) << id;
        Solve(level, alphabet);
        if (metadata.Number == 0)
        {
            EXPECT_TRUE(fullDailyLevels > 7 || level.Characters.size() <= 6) << id << " is too hard for the first week";
            for (const std::string& word : level.Words)
                EXPECT_EQ(std::ranges::count(yesterday, word), 0) << id << ": " << word << " was there the day before";
            yesterday = level.Words;
        }
        else
            for (const std::string& word : level.Words)
            {
                const int before = std::exchange(asked[word], metadata.Number);
                EXPECT_TRUE(before == 0 || metadata.Number - before > 3)
                    << id << " asks for " << word << ", as number " << before << " does";
            }

        // The first two levels are explained step by step and rely on being this small.
        if (metadata.Number == 1)
            EXPECT_TRUE(level.Words.size() == 2 && level.Characters.size() == 3) << id;
        if (metadata.Number == 2)
            EXPECT_TRUE(level.Words.size() <= 3 && level.Characters.size() <= 4) << id;
        // This level explains the octopus, which needs a word with fewer letters than the level has words.
        if (metadata.Number == 30)
            EXPECT_LT(std::ranges::min(lengths), int(lengths.size())) << id;
    }
    EXPECT_GE(last, 1000);
    EXPECT_GE(fullDailyLevels, 366) << "daily levels would repeat within a year";
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST_P(LevelsContentTest, CrosswordsCanBeSolved)
{
    // As many as a long evening's energy is enough for.
    constexpr int BoardsInAnEvening = 12;
    const std::u32string alphabet = Alphabet();
    int last = 0;
    size_t longestWord = 0;
    std::map<std::string, int> asked;
    for (const auto& [id, metadata] : Dives.GetMetadataAll())
    {
        EXPECT_EQ(metadata.Number, ++last);
        EXPECT_EQ(id, Format("{0}_cross_res_{1}_1", GetParam(), last));
        Chosen.Id = id;
        DepthSecretsLevelInfo level(last - 1, Chosen, Chosen, Dives, Config, Chance, Dive);
        EXPECT_EQ(level.Crossword.Width, metadata.Width) << id;
        EXPECT_EQ(level.Crossword.Height, metadata.Height) << id;
        EXPECT_GE(LayoutCrossword(level.Crossword, level.Words, SmallestBoard).CellSize, SmallestSlot) << id;
        CheckCrossword(id, level.Crossword);
        Solve(level, alphabet);
        EXPECT_GE(level.Characters.size(), std::exchange(longestWord, level.Characters.size()))
            << id << " is too easy for its place";
        for (const std::string& word : level.Words)
        {
            const int before = std::exchange(asked[word], last);
            EXPECT_TRUE(before == 0 || last - before > BoardsInAnEvening)
                << id << " asks for " << word << ", as number " << before << " does";
        }
    }
    EXPECT_GE(last, 300);
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

// Pronouns, numerals, adverbs, irregular nouns, other persons and genders: a whole kind is easily lost when the lists
// of words are made.
TEST_P(LevelsContentTest, EverydayWordsCount)
{
    static const std::map<std::string_view, const char*> everyday = {
        {"en", "who three early teeth kiwi clock"},  {"ru", "кто три рано пальто киви лед плачу мягкая чью каре"},
        {"de", "wer drei rauf tore kiwi uhrzeit"},   {"fr", "qui trois tard yeux kiwi heure"},
        {"es", "quien tres tarde peces kiwi reloj"}, {"pt", "quem tres cedo peixes kiwi hora"},
        {"it", "chi tre presto uomini kiwi salvia"}, {"uk", "хто його рідко коти ківі лід плаче ніжна гітари"}};
    ASSERT_TRUE(everyday.contains(GetParam())) << "name some everyday words of this language above";
    for (const std::string& word : Split(everyday.at(GetParam()), " "))
        EXPECT_TRUE(Levels.HasWord(word)) << word;
}

INSTANTIATE_TEST_SUITE_P(
    Languages, LevelsContentTest, testing::ValuesIn(LocaleNames),
    [](const auto& language) { return std::string(language.param); });
