#include "game/levels/LevelWords.h"

#include "base/random/Picks.h"
#include "base/text/Letters.h"

#include <algorithm>
#include <map>
#include <set>
#include <utf8proc.h>

namespace
{
// One order serves all languages: their letters do not contradict each other.
constexpr std::u32string_view Alphabet = U"abcçdefghijklmnñopqrstuvwxyzабвгґдеёєжзиіїйклмнопрстуфхцчшщъыьэюя";

char32_t WithoutAccent(char32_t letter)
{
    if (letter < 0x80)
        return letter;
    constexpr std::u32string_view accented = U"àáâãäåèéêëìíîïòóôõöùúûüýÿß";
    constexpr std::u32string_view plain = U"aaaaaaeeeeiiiiooooouuuuyys";
    static_assert(accented.size() == plain.size());
    const size_t place = accented.find(letter);
    return place == accented.npos ? letter : plain[place];
}

bool IsLetterOfAWord(char32_t letter)
{
    const utf8proc_category_t category = utf8proc_category(utf8proc_int32_t(letter));
    return category == UTF8PROC_CATEGORY_LL || category == UTF8PROC_CATEGORY_LU;
}

// The key for sorting words by length, then alphabetically, then by accents.
std::u32string OrderKey(std::string_view word)
{
    const std::u32string letters = ToLetters(word);
    std::u32string key{char32_t(letters.size())};
    for (const char32_t letter : letters)
        key += char32_t(Alphabet.find(WithoutAccent(letter)));
    return key + letters;
}
}

std::vector<std::string> LevelWords::Order(std::vector<std::string> words, bool isAlphabetical, Random& random)
{
    if (!isAlphabetical)
    {
        words = Shuffle(std::move(words), random);
        std::stable_sort(
            words.begin(), words.end(),
            [](const std::string& a, const std::string& b) { return CountCharacters(a) < CountCharacters(b); });
        return words;
    }
    std::multimap<std::u32string, std::string> ordered;
    for (std::string& word : words)
        ordered.emplace(OrderKey(word), std::move(word));
    words.clear();
    for (auto& [key, word] : ordered)
        words.push_back(std::move(word));
    return words;
}

std::u32string LevelWords::WheelLetters(const std::vector<std::string>& words)
{
    std::u32string pool;
    for (const std::string& word : words)
    {
        std::u32string rest = pool;
        for (const char32_t letter : ToLetters(word))
        {
            const size_t place = rest.find(letter);
            if (place == rest.npos)
                pool += letter;
            else
                rest.erase(place, 1);
        }
    }
    return pool;
}

bool LevelWords::CanBeFound(const std::vector<std::string>& words)
{
    std::set<std::string> seen;
    for (const std::string& word : words)
        if (word.empty() || !std::ranges::all_of(ToLetters(word), IsLetterOfAWord) ||
            !seen.insert(ToLower(word)).second)
            return false;
    return !words.empty();
}

std::vector<std::string> LevelWords::Without(
    const std::vector<std::string>& words, const std::vector<std::string>& others)
{
    std::vector<std::string> result;
    const auto holds = [](const std::vector<std::string>& list, const std::string& word)
    { return std::find(list.begin(), list.end(), word) != list.end(); };
    for (const std::string& word : words)
        if (!holds(others, word) && !holds(result, word))
            result.push_back(word);
    return result;
}
