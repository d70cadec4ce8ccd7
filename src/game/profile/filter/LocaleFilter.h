#pragma once

#include "base/json/Archive.h"
#include "game/profile/filter/IBadWordFilter.h"
#include "game/profile/filter/ReplacementSymbols.h"

enum class BadWordFilterResultType
{
    FirstOccurrence = 0,
    AllOccurrence = 1,
};

// The word lists of one language, in lower case.
struct WordsData
{
    std::vector<std::string> BadWordList;
    // Harmless words in which a bad one hides.
    std::vector<std::string> ExcludeList;
};

// The document of one language in content/badwords.
struct BadWordLanguageGroupData
{
    WordsData Words;
    // What each symbol may stand for. All characters that do not appear here are ignored; if it is empty, everything
    // except letters is.
    OrderedMap<std::string, std::vector<std::string>> Symbols;
    std::vector<std::string> SymbolsSet;

    void Fields(Archive& a)
    {
        a("BadWordList", Words.BadWordList);
        a("ExcludeList", Words.ExcludeList);
        a("ReplacementSymbols", Symbols);
        a("ReplacementSymbolsSet", SymbolsSet);
    }
};

// Searches a text for the bad words of one language.
class BadWordsLanguageGroup
{
public:
    explicit BadWordsLanguageGroup(const BadWordLanguageGroupData& data);

    bool IsUse = true;

    // Expects a text from TextCleaner::Clean.
    std::vector<std::string> FindBadWords(std::u32string_view text, bool isFirst);

private:
    using FoundWords = std::vector<std::string>;

    std::u32string RemovedAllExpectedReplacementSymbols(std::u32string_view text) const;
    void FindBadWordsInTextVariants(bool isFirst, std::u32string_view text, FoundWords& result);
    void FindBadWordsInRestoredText(bool isFirst, std::u32string_view text, FoundWords& result) const;
    static void FindWord(bool isFirst, FoundWords& result, std::u32string_view badWord, std::u32string_view text);

    std::vector<std::u32string> _words;
    std::vector<std::u32string> _exclude;
    ReplacementSymbols _symbols;
};

// The word lists on the device. It answers at once.
class LocaleFilter : public IBadWordFilter
{
public:
    explicit LocaleFilter(std::vector<BadWordsLanguageGroup> groups) : _groups(std::move(groups)) {}

    void SetResultType(BadWordFilterResultType type) { _resultType = type; }
    Task<BadWordFilterResult> Find(std::string text, CancelToken token) override;
    std::string GetFilterName() const override { return "LocaleFilter"; }

private:
    std::vector<BadWordsLanguageGroup> _groups;
    BadWordFilterResultType _resultType = BadWordFilterResultType::FirstOccurrence;
};

class LocaleFilterProvider : public IFilterProvider
{
public:
    std::vector<BadWordsLanguageGroup> BadWordsLanguageGroups;

    // Switches the filter on, with all these languages.
    void Initialize(const std::vector<BadWordLanguageGroupData>& groupInfos);
    // Affects only the filter that Get created last.
    void SetResultType(BadWordFilterResultType type);

    bool IsValid() const override { return !BadWordsLanguageGroups.empty(); }
    std::shared_ptr<IBadWordFilter> Get() override;

private:
    std::shared_ptr<LocaleFilter> _filter;
};
