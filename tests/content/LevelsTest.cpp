#include "base/json/Json.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/resources/TextResources.h"

#include <algorithm>
#include <array>
#include <gtest/gtest.h>
#include <map>
#include <set>
#include <string>
#include <unordered_set>
#include <utf8proc.h>

// The packed levels of one language, checked as a player would meet them.
class LevelsTest : public testing::TestWithParam<const char*>
{
protected:
    struct Word
    {
        std::string Text;
        std::u32string Letters;
        bool IsHorizontal = false;
        int Row = 0;
        int Column = 0;
    };

    struct Level
    {
        std::string Id;
        int Number;
        std::vector<Word> Words;
    };

    static std::u32string Letters(std::string_view text)
    {
        std::u32string letters;
        for (size_t at = 0; at < text.size();)
        {
            utf8proc_int32_t letter = 0;
            const auto length = utf8proc_iterate(
                reinterpret_cast<const utf8proc_uint8_t*>(text.data()) + at, utf8proc_ssize_t(text.size() - at),
                &letter);
            at += size_t(std::max<utf8proc_ssize_t>(length, 1));
            letters += char32_t(letter);
        }
        return letters;
    }

    // All levels of a kind in the order of their metadata.
    std::vector<Level> Load(const std::string& kind) const
    {
        const std::string folder = "Levels4/" + kind + "\\" + GetParam() + "\\";
        std::vector<Level> levels;
        const Json meta = Json::Parse(_texts.LoadText(folder + "meta"));
        for (const Json& record : meta.At("data").Items())
        {
            Level level{record.At("id").AsText(), record.At("nm").AsInt(), {}};
            const Json document = Json::Parse(_texts.LoadText(folder + level.Id));
            for (const Json& item : document.At("data").Items())
            {
                const std::string& text = item.At("w").AsText();
                Word word{text, Letters(text)};
                if (const Json* place = item.Find("p"))
                {
                    word.IsHorizontal = item.At("h").AsBool();
                    word.Row = place->At(0).AsInt();
                    word.Column = place->At(1).AsInt();
                }
                level.Words.push_back(word);
            }
            EXPECT_EQ(record.At("wc").AsInt(), int(level.Words.size())) << level.Id;
            levels.push_back(level);
        }
        return levels;
    }

    // The valid words, cut out of the document as they stand: a full parse of all lists would take seconds.
    std::unordered_set<std::string_view> LoadWords(const std::string& kind) const
    {
        std::unordered_set<std::string_view> words;
        std::string_view text = _texts.LoadText("Levels4/" + kind + "\\" + GetParam() + "\\words_list");
        text.remove_prefix(text.find('['));
        for (size_t begin; (begin = text.find('"')) != text.npos;)
        {
            const size_t end = text.find('"', begin + 1);
            words.insert(text.substr(begin + 1, end - begin - 1));
            text.remove_prefix(end + 1);
        }
        return words;
    }

    std::u32string Alphabet() const
    {
        static const std::map<std::string, std::u32string> special = {
            {"de", U"äöü"},
            {"es", U"ñ"},
            {"pt", U"ç"},
            {"ru", U"абвгдежзийклмнопрстуфхцчшщъыьэюя"},
            {"uk", U"абвгґдеєжзиіїйклмнопрстуфхцчшщьюя"}};
        const std::string language = GetParam();
        const auto letters = special.find(language);
        const bool isLatin = language != "ru" && language != "uk";
        return (isLatin ? U"abcdefghijklmnopqrstuvwxyz" : U"") +
               (letters == special.end() ? std::u32string() : letters->second);
    }

    // Two to twelve different words, all spelled with the letters of the longest one.
    void CheckWords(const Level& level, const std::u32string& alphabet) const
    {
        EXPECT_TRUE(level.Words.size() >= 2 && level.Words.size() <= 12) << level.Id;
        std::set<std::u32string> different;
        std::u32string wheel;
        for (const Word& word : level.Words)
        {
            EXPECT_TRUE(word.Letters.size() >= 3 && word.Letters.size() <= 7) << level.Id;
            EXPECT_EQ(word.Letters.find_first_not_of(alphabet), word.Letters.npos) << level.Id;
            EXPECT_TRUE(different.insert(word.Letters).second) << level.Id << " has a word twice";
            if (word.Letters.size() > wheel.size())
                wheel = word.Letters;
        }
        std::sort(wheel.begin(), wheel.end());
        for (std::u32string letters : different)
        {
            std::sort(letters.begin(), letters.end());
            EXPECT_TRUE(std::includes(wheel.begin(), wheel.end(), letters.begin(), letters.end()))
                << level.Id << " has a word that its longest word cannot spell";
        }
    }

    void CheckCrossword(const Level& level) const;

    TextResources _texts{ResourceFolder() / "documents.pack"};
};

// Lays the words out and looks at every row and column as a player reads them.
void LevelsTest::CheckCrossword(const Level& level) const
{
    constexpr int Size = 8;
    std::array<std::array<char32_t, Size + 1>, Size + 1> cells{};
    std::set<std::array<int, 4>> places; // horizontal, line, from, length
    std::set<std::array<int, 3>> taken;  // horizontal, row, column
    int firstRow = Size;
    int firstColumn = Size;
    for (const Word& word : level.Words)
    {
        firstRow = std::min(firstRow, word.Row);
        firstColumn = std::min(firstColumn, word.Column);
        const int length = int(word.Letters.size());
        places.insert(
            {word.IsHorizontal, word.IsHorizontal ? word.Row : word.Column, word.IsHorizontal ? word.Column : word.Row,
             length});
        for (int i = 0; i < length; ++i)
        {
            const int row = word.Row + (word.IsHorizontal ? 0 : i);
            const int column = word.Column + (word.IsHorizontal ? i : 0);
            ASSERT_TRUE(row >= 0 && row < Size && column >= 0 && column < Size) << level.Id << " leaves the board";
            EXPECT_TRUE(taken.insert({word.IsHorizontal, row, column}).second) << level.Id << " has words in one line";
            char32_t& cell = cells[size_t(row)][size_t(column)];
            EXPECT_TRUE(cell == 0 || cell == word.Letters[size_t(i)]) << level.Id << " has a false crossing";
            cell = word.Letters[size_t(i)];
        }
    }
    EXPECT_EQ(firstRow, 0) << level.Id;
    EXPECT_EQ(firstColumn, 0) << level.Id;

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
                    << level.Id << " has letters side by side that are no word";
                length = 0;
            }
}

TEST_P(LevelsTest, CanAllBePlayed)
{
    const std::string language = GetParam();
    const std::u32string alphabet = Alphabet();
    for (const std::string kind : {"Common", "Crossword"})
    {
        EXPECT_EQ(_texts.LoadText("Levels4/" + kind + "/actual_url_id").size(), std::string("2025-01-01").size());
        const auto words = LoadWords(kind);
        std::set<std::string> ids;
        int last = 0;
        int fullDailyLevels = 0;
        for (const Level& level : Load(kind))
        {
            EXPECT_TRUE(ids.insert(level.Id).second) << level.Id << " exists twice";
            CheckWords(level, alphabet);
            for (const Word& word : level.Words)
                EXPECT_TRUE(words.contains(word.Text)) << level.Id << " has a word that is not in the list";
            if (level.Number == 0)
            {
                fullDailyLevels += level.Words.size() >= 8;
                continue;
            }
            const std::string series = kind == "Common" ? "_base_res_" : "_cross_res_";
            EXPECT_EQ(level.Number, ++last);
            EXPECT_EQ(level.Id, language + series + std::to_string(last) + "_1");
            if (kind == "Crossword")
                CheckCrossword(level);
        }
        EXPECT_GE(last, kind == "Common" ? 1000 : 300);
        EXPECT_TRUE(kind == "Crossword" || fullDailyLevels >= 60) << "daily levels would repeat too soon";
    }
}

// The first two levels are explained step by step and rely on being this small.
TEST_P(LevelsTest, StartWithTwoEasyOnes)
{
    const auto levels = Load("Common");
    ASSERT_EQ(levels[0].Words.size(), 2u);
    for (const Word& word : levels[0].Words)
        EXPECT_EQ(word.Letters.size(), 3u);
    EXPECT_LE(levels[1].Words.size(), 3u);
    for (const Word& word : levels[1].Words)
        EXPECT_LE(word.Letters.size(), 4u);
}

INSTANTIATE_TEST_SUITE_P(
    Languages, LevelsTest, testing::Values("en", "ru", "de", "fr", "es", "pt", "it", "uk"),
    [](const auto& language) { return std::string(language.param); });
