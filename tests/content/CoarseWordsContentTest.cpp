#include "base/files/WholeFile.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "kit/texts/languages/LocaleNames.h"
#include "SourceFolder.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <set>

namespace
{
// New players, and players with a short wheel, easily see what its letters spell.
constexpr size_t EarlyLevels = 200;
constexpr size_t ShortWheel = 5;

// Words that children should not see, from the list of one language beside this file. An entry is a word, or with a "*"
// at its end all words that begin with it. A "!" in front means that early and short wheels may not even have its
// letters.
class CoarseWords
{
public:
    explicit CoarseWords(const std::string& locale)
    {
        for (std::string entry :
             Split(ReadWholeFile(SourceFolder() / "tests/content/coarse" / (locale + ".txt")).value(), "\n"))
        {
            const bool isWorst = entry.starts_with('!');
            entry.erase(0, isWorst);
            const bool isBeginning = entry.ends_with('*');
            if (isBeginning)
                entry.pop_back();
            if (entry.empty())
                continue;
            if (isWorst)
                _worst.push_back(Sorted(entry));
            if (isBeginning)
                _beginnings.push_back(entry);
            else
                _words.insert(entry);
            if (CountCharacters(entry) >= 4)
                _long.push_back(ToLetters(entry));
        }
    }

    bool Has(const std::string& word) const
    {
        return _words.contains(word) ||
               std::any_of(
                   _beginnings.begin(), _beginnings.end(), [&](auto& start) { return word.starts_with(start); });
    }

    // Whether a wheel can spell one of the words marked with "!". Its letters are those of the level's longest word.
    bool CanBeSpelled(const std::string& wheel) const
    {
        const std::u32string letters = Sorted(wheel);
        return std::any_of(
            _worst.begin(), _worst.end(),
            [&](auto& word) { return std::includes(letters.begin(), letters.end(), word.begin(), word.end()); });
    }

    // Whether a text that is no word contains one of them.
    bool IsWithin(const std::u32string& text) const
    {
        return std::ranges::any_of(_long, [&](auto& word) { return text.find(word) != text.npos; });
    }

private:
    static std::u32string Sorted(const std::string& word)
    {
        std::u32string letters = ToLetters(word);
        std::sort(letters.begin(), letters.end());
        return letters;
    }

    std::set<std::string> _words;
    std::vector<std::string> _beginnings;
    std::vector<std::u32string> _worst;
    // Those that are noticed in other text; the letters of shorter ones often meet.
    std::vector<std::u32string> _long;
};
}

TEST(CoarseWordsContentTest, NoneIsAcceptedAskedForOrSpelledByAnEarlyWheel)
{
    const auto folder = SourceFolder() / "content/words";
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        const CoarseWords coarse(locale);
        for (const std::string& word : Split(ReadWholeFile(folder / "words" / (locale + ".txt")).value(), "\n"))
            EXPECT_FALSE(coarse.Has(word)) << locale << " accepts " << word;
        for (const char* kind : {"levels", "daily", "crosswords"})
        {
            const std::vector<std::string> levels =
                Split(ReadWholeFile(folder / kind / (locale + ".txt")).value(), "\n");
            ASSERT_GE(levels.size(), 300u);
            for (size_t i = 0; i < levels.size(); ++i)
            {
                std::string wheel;
                std::u32string firstLetters;
                for (const std::string& part : Split(levels[i], " "))
                {
                    // In crosswords, each word is followed by ":" and its place.
                    const std::string word = part.substr(0, part.find(':'));
                    EXPECT_FALSE(coarse.Has(word)) << locale << " asks for " << word << " in " << kind << " " << i + 1;
                    if (CountCharacters(word) > CountCharacters(wheel))
                        wheel = word;
                    firstLetters += ToLetters(word).substr(0, 1);
                }
                // Main and daily levels show their words below each other, in this order.
                if (std::string_view(kind) != "crosswords")
                    EXPECT_FALSE(coarse.IsWithin(firstLetters)) << locale << ", " << kind << " " << i + 1;
                if ((std::string_view(kind) == "levels" && i < EarlyLevels) || CountCharacters(wheel) <= ShortWheel)
                    EXPECT_FALSE(coarse.CanBeSpelled(wheel)) << locale << ", " << kind << " " << i + 1 << ": " << wheel;
            }
        }
    }
}
