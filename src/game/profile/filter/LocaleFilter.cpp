#include "game/profile/filter/LocaleFilter.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "game/profile/filter/WordSearch.h"

BadWordsLanguageGroup::BadWordsLanguageGroup(const BadWordLanguageGroupData& data)
    : _symbols(data.Symbols, data.SymbolsSet)
{
    for (const std::string& word : data.Words.BadWordList)
        _words.push_back(ToLetters(word));
    for (const std::string& word : data.Words.ExcludeList)
        _exclude.push_back(ToLetters(word));
}

std::vector<std::string> BadWordsLanguageGroup::FindBadWords(std::u32string_view text, bool isFirst)
{
    FoundWords result;
    const std::u32string reduced = RemovedAllExpectedReplacementSymbols(text);
    ExcludeWordsFinder parts(reduced, _exclude);
    while (const auto part = parts.TryGetWordWithoutExclude())
        FindBadWordsInTextVariants(isFirst, *part, result);
    return result;
}

std::u32string BadWordsLanguageGroup::RemovedAllExpectedReplacementSymbols(std::u32string_view text) const
{
    if (_symbols.IsInitialized())
        return _symbols.KeepSymbols(text);
    std::u32string letters(text);
    std::erase_if(letters, [](char32_t letter) { return !IsLetter(letter); });
    return letters;
}

// Without symbols the only variant is the text itself.
void BadWordsLanguageGroup::FindBadWordsInTextVariants(bool isFirst, std::u32string_view text, FoundWords& result)
{
    _symbols.Setup(text);
    while (const auto variant = _symbols.TryGetRestoredText())
    {
        FindBadWordsInRestoredText(isFirst, *variant, result);
        if (isFirst && !result.empty())
            return;
    }
}

void BadWordsLanguageGroup::FindBadWordsInRestoredText(bool isFirst, std::u32string_view text, FoundWords& result) const
{
    for (const std::u32string& badWord : _words)
    {
        FindWord(isFirst, result, badWord, text);
        if (isFirst && !result.empty())
            return;
    }
}

void BadWordsLanguageGroup::FindWord(
    bool isFirst, FoundWords& result, std::u32string_view badWord, std::u32string_view text)
{
    while (const auto match = RepeatTolerantSearch::TryFind(text, badWord))
    {
        result.push_back(FromLetters(text.substr(match->Start, match->Length)));
        if (isFirst)
            return;
        text.remove_prefix(match->Start + match->Length);
    }
}

Task<BadWordFilterResult> LocaleFilter::Find(std::string text, CancelToken)
{
    const std::u32string cleaned = TextCleaner::Clean(text);
    const bool isFirst = _resultType == BadWordFilterResultType::FirstOccurrence;
    BadWordFilterResult result;
    for (BadWordsLanguageGroup& group : _groups)
    {
        if (!group.IsUse || (isFirst && result.IsBad()))
            continue;
        for (std::string& word : group.FindBadWords(cleaned, isFirst))
            result.Words.push_back(std::move(word));
    }
    return Task<BadWordFilterResult>::From(std::move(result));
}

void LocaleFilterProvider::Initialize(const std::vector<BadWordLanguageGroupData>& groupInfos)
{
    BadWordsLanguageGroups = std::vector<BadWordsLanguageGroup>(groupInfos.begin(), groupInfos.end());
    IsUse = true;
}

void LocaleFilterProvider::SetResultType(BadWordFilterResultType type)
{
    if (_filter)
        _filter->SetResultType(type);
}

std::shared_ptr<IBadWordFilter> LocaleFilterProvider::Get()
{
    return _filter = std::make_shared<LocaleFilter>(BadWordsLanguageGroups);
}
