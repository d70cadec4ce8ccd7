#include "game/hints/selectors/OrderedCharSelectors.h"

#include "base/random/Random.h"
#include "game/hints/selectors/RandomCharSelectors.h"

#include <algorithm>

CharacterSelectorBase::CharactersMap CharacterSelectorBase::CollectCharactersMap(const BoardWords& words) const
{
    CharactersMap map;
    for (const WordInfo* word : words)
    {
        const HintLetters letters = HintStrategyHelper::HiddenLetters(*word);
        map.emplace_back(letters.begin(), letters.end());
    }
    return map;
}

void CharacterSelectorBase::OnCharSelected(const HintLetter& letter, CharactersMap& map)
{
    for (auto& candidates : map)
        for (auto& candidate : candidates)
            if (candidate && candidate->IsSameCell(letter))
                candidate.reset();
}

bool CharacterSelectorBase::IsUsedUp(const CharactersMap& map)
{
    const auto isLeft = [](const auto& candidate) { return candidate.has_value(); };
    return std::ranges::none_of(map, [&](const auto& candidates) { return std::ranges::any_of(candidates, isLeft); });
}

HintLetters FirstCharsSelectorBase::SelectCharacters(const BoardWords& words)
{
    const size_t size = _totalCharsToSelect == OnePerWord ? words.size() : size_t(_totalCharsToSelect);
    CharactersMap map = CollectCharactersMap(ProcessWords(words));
    HintLetters result = std::exchange(_opened, {});
    for (const HintLetter& letter : result)
        OnCharSelected(letter, map);

    HintLetters setAside;
    for (size_t pass = 0; result.size() < size && !IsUsedUp(map); ++pass)
        for (auto& candidates : map)
        {
            if (result.size() == size || pass >= candidates.size() || !candidates[pass])
                continue;
            const HintLetter letter = *candidates[pass];
            (_isCellHintLast && letter.HasCellHint() ? setAside : result).push_back(letter);
            OnCharSelected(letter, map);
        }

    if (int(result.size()) < _totalCharsToSelect)
        result.insert(result.end(), setAside.begin(), setAside.end());
    return result;
}

BoardWords CrosswordFirstCharsSelector::ProcessWords(const BoardWords& words) const
{
    BoardWords ordered = words;
    std::ranges::stable_sort(
        ordered, {},
        [](const WordInfo* word) { return std::pair(word->GetFirstHiddenCharacterIndex(), word->Characters.size()); });
    return ordered;
}

HintLetters CellHint1CharacterSelector::SelectCharacters(const BoardWords& words)
{
    if (const auto withCellHint = HintStrategyHelper::FindLetterWithCellHint(words))
        return {*withCellHint};
    return FirstCharsSelectorBase::SelectCharacters(words);
}

CharacterSelectorBase::CharactersMap CellHint1CharacterSelector::CollectCharactersMap(const BoardWords& words) const
{
    CharactersMap map;
    for (const WordInfo* word : words)
    {
        const HintLetters letters = HintStrategyHelper::HiddenLettersWithoutItem(*word);
        map.emplace_back(letters.begin(), letters.end());
    }
    return map;
}

HintLetters FishFirstCharsSelector::SelectCharacters(const BoardWords& words)
{
    NextHiddenCharSelector firstLetters(_charsToSelect);
    const BoardWords withFish = HintStrategyHelper::FishWords(words);
    if (withFish.empty())
        return firstLetters.SelectCharacters(words);

    const bool isForced = _random.Range(0.f, 1.f) < _openLetterInFishWordProbability &&
                          _openLetterInFishWordProbability == HighOpenLetterInFishWordProbability;
    _openLetterInFishWordProbability =
        isForced ? NormalOpenLetterInFishWordProbability : HighOpenLetterInFishWordProbability;
    const HintLetters hidden = HintStrategyHelper::HiddenLetters(*withFish.front());
    for (size_t i = 0; isForced && i < std::min(hidden.size(), SelectCharsInFishWordOnHighProbability); ++i)
        firstLetters.AddOpenedChar(hidden[i]);
    return firstLetters.SelectCharacters(words);
}

HintLetters SequentialCharSelector::SelectCharacters(const BoardWords& words)
{
    HintLetters letters = RandomCharsFromAllPositionsSelector::AllClosedChars(words, false);
    letters.resize(std::min(letters.size(), size_t(_charsToSelect)));
    return letters;
}

HintLetters FirstCharAllUnguessedWordsSelector::SelectCharacters(const BoardWords& words)
{
    HintLetters letters;
    for (const WordInfo* word : words)
    {
        const HintLetters hidden = HintStrategyHelper::HiddenLetters(*word);
        const auto first = std::ranges::find_if(
            hidden, [&](const auto& letter) { return !letter.HasCellHint() || hidden.size() == 1; });
        if (first != hidden.end())
            letters.push_back(*first);
    }
    return letters;
}
