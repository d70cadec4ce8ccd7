#include "base/files/WholeFile.h"
#include "base/json/Json.h"
#include "base/random/Random.h"
#include "base/text/Split.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/resources/TextResources.h"
#include "game/play/facts/MainLevelFactsList.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/languages/LocaleNames.h"
#include "SourceFolder.h"

#include <gtest/gtest.h>
#include <map>
#include <regex>
#include <set>

namespace
{
namespace fs = std::filesystem;
using Texts = std::map<std::string, std::string>;

constexpr auto PatternsKey = ".casesSelectionPattern";

Texts ReadTexts(std::string_view locale)
{
    static const TextResources resources(ResourceFolder() / "documents.pack");
    Texts texts;
    const Json document = Json::Parse(resources.LoadText("Texts/" + std::string(locale)));
    for (const JsonMember& text : document.Members())
        texts[text.Name] = text.Value.AsText();
    return texts;
}

std::set<std::string> FindAll(const std::string& text, const std::regex& pattern)
{
    std::set<std::string> found;
    for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match)
        found.insert((*match)[1]);
    return found;
}

// What the pattern finds in the game's code, scripts and documents.
std::set<std::string> FindInSources(const std::regex& pattern)
{
    const fs::path content = SourceFolder() / "content";
    static const std::regex comment("//.*");
    std::set<std::string> found;
    for (const fs::path& folder :
         {content.parent_path() / "src/game", content.parent_path() / "src/kit", content.parent_path() / "src/app",
          content / "configs", content / "scripts"})
        for (const auto& file : fs::recursive_directory_iterator(folder))
            if (file.is_regular_file())
                found.merge(FindAll(std::regex_replace(*ReadWholeFile(file.path()), comment, ""), pattern));
    return found;
}
}

TEST(TextsContentTest, EveryLanguageSaysTheSame)
{
    static const std::regex place(R"((\{\d+[^}]*\}))");
    static const std::regex forms(R"(<#\d:([^#]*)#>)");
    const Texts english = ReadTexts("en");
    for (const std::string_view locale : LocaleNames)
    {
        const Texts texts = ReadTexts(locale);
        const size_t formCount = Split(texts.at(PatternsKey), ";").size();
        for (const auto& [key, source] : english)
        {
            const auto text = texts.find(key);
            if (text == texts.end() || text->second.empty())
            {
                ADD_FAILURE() << key << " has no text in " << locale;
                continue;
            }
            EXPECT_EQ(FindAll(text->second, place), FindAll(source, place)) << key << " in " << locale;
            for (const std::string& words : FindAll(text->second, forms))
                EXPECT_EQ(Split(words, ";").size(), formCount) << key << " in " << locale;
        }
        for (const auto& [key, text] : texts)
            EXPECT_TRUE(english.contains(key)) << key << " in " << locale << " has no English text";
    }
}

TEST(TextsContentTest, EveryKeyInTheCodeHasATextAndEveryTextIsShown)
{
    const Texts english = ReadTexts("en");
    const std::set<std::string> quoted = FindInSources(std::regex(R"re("([A-Za-z][\w.]*)")re"));
    static const std::regex key(R"([A-Z]\w*(\.\w+)+)");
    // These look like keys of texts, but are names in error reports and in the cloud save.
    static const std::set<std::string> others{"Characters.Count", "GeneralSettings.NoAds"};
    for (const std::string& word : quoted)
        if (std::regex_match(word, key) && !others.contains(word))
            EXPECT_TRUE(english.contains(word)) << word << " is used but has no text";

    // Many keys are put together: "Month." and a number, "Pack{0}.Title".
    const std::set<std::string> beginnings = FindInSources(std::regex(R"re("([A-Z]\w[\w.]+)["{])re"));
    for (const auto& [name, text] : english)
    {
        const auto isBeginning = [&name = name](const std::string& word)
        {
            return name.size() > word.size() && name.starts_with(word) &&
                   (word.ends_with('.') || word.ends_with('_') || std::isdigit(name[word.size()]));
        };
        EXPECT_TRUE(name == PatternsKey || quoted.contains(name) || std::ranges::any_of(beginnings, isBeginning))
            << name << " is shown nowhere";
    }
}

TEST(TextsContentTest, AFactReturnsOnlyAfter200Levels)
{
    constexpr int firstWithFact = 4;
    const PacksConfig packs;
    Random random(1);
    for (const std::string_view locale : LocaleNames)
    {
        const Texts texts = ReadTexts(locale);
        std::map<std::string, int> shown;
        for (int level = firstWithFact; level < packs.TotalScore() - 1; ++level)
        {
            const MainLevelFactViewInfo info = CreateFactViewInfo(packs, level, random);
            const auto facts = Split(texts.at("Facts.Pack_" + std::to_string(info.PackId)), "\n");
            const std::string fact(facts.at(size_t(info.LevelId)));
            // The last level of a pack and the first one of the next share their fact.
            if (const auto last = shown.find(fact); last != shown.end() && info.LevelId != 0)
                EXPECT_GT(level - last->second, 200) << fact;
            shown[fact] = level;
        }
        EXPECT_EQ(shown.size(), 400u) << locale;
    }
}
