#include "game/hints/selectors/RandomCharSelectors.h"

#include "base/random/Picks.h"

#include <algorithm>

namespace
{
bool HasCellOf(const HintLetters& letters, const HintLetter& letter)
{
    return std::ranges::any_of(letters, [&](const HintLetter& other) { return other.IsSameCell(letter); });
}

HintLetters JoinLetters(HintLetters first, const HintLetters& second)
{
    first.insert(first.end(), second.begin(), second.end());
    return first;
}
}

HintLetters CrosswordRandomCharsSelectorBase::SelectCharacters(const HintWords& words)
{
    if (!_isCrossword)
        return {};
    CharactersMap map = CollectCharactersMap(words);
    HintLetters result;
    HintLetters setAside;
    for (size_t step = 0; int(result.size()) < _charsToSelect && !IsUsedUp(map); ++step)
    {
        auto& candidates = map[GetWordControllerOnIteration(words.size(), step)];
        std::erase(candidates, std::nullopt);
        if (const std::optional<HintLetter> letter = GetRandomItem(candidates, _random))
        {
            (_isCellHintLast && letter->IsMarked() ? setAside : result).push_back(*letter);
            OnCharSelected(*letter, map);
        }
    }
    result = JoinLetters(std::move(result), setAside);
    result.resize(std::min(result.size(), size_t(_charsToSelect)));
    return result;
}

size_t CrosswordRandomCharsSelector::GetWordControllerOnIteration(size_t wordsCount, size_t)
{
    return size_t(_random.Range(0, int32_t(wordsCount)));
}

HintLetters RandomCharSelector::SelectCharacters(const HintWords& words)
{
    HintLetters letters;
    for (const WordInfo* word : words)
        if (const auto letter = TryGetRandomItem(HintStrategyHelper::HiddenLetters(*word), _random))
            letters.push_back(*letter);
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::SelectCharacters(const HintWords& words)
{
    const HintLetters all = AllClosedChars(words, _isExcludeEvent);
    HintLetters marked;
    HintLetters unmarked;
    for (const HintLetter& letter : all)
        (letter.IsMarked() ? marked : unmarked).push_back(letter);

    if (int(unmarked.size()) >= _numberOfHints && (_isCellHintLast || !marked.empty()))
    {
        HintLetters letters = GetRandomItems(unmarked, _numberOfHints, _random);
        if (!_isCellHintLast && !letters.empty())
            letters.front() = GetRandomItem(marked, _random);
        return letters;
    }
    HintLetters letters = GetRandomItems(all, _numberOfHints, _random);
    std::ranges::stable_partition(letters, [](const HintLetter& letter) { return !letter.Info().HasDailyFish(); });
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::SelectWithout(const HintWords& words, const HintLetters& without)
{
    HintLetters letters = AllClosedChars(words, _isExcludeEvent);
    std::erase_if(letters, [&](const HintLetter& letter) { return HasCellOf(without, letter); });
    letters = Shuffle(std::move(letters), _random);
    std::ranges::stable_partition(letters, [](const HintLetter& letter) { return !letter.IsMarked(); });
    letters.resize(std::min(letters.size(), size_t(_numberOfHints)));
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::AllClosedChars(const HintWords& words, bool isExcludeEvent)
{
    HintLetters letters;
    for (const WordInfo* word : words)
        for (const HintLetter& letter : HintStrategyHelper::HiddenLetters(*word))
            if (!HasCellOf(letters, letter))
                letters.push_back(letter);
    if (isExcludeEvent && letters.size() == 1 && HintStrategyHelper::HasEventMechanic(letters.front()))
        return {};
    return letters;
}

HintLetters NextHiddenCharWithRandomCharsSelector::SelectCharacters(const HintWords& words)
{
    const HintLetters first = _nextHiddenCharSelector.SelectCharacters(words);
    HintWords rest = words;
    for (const HintLetter& letter : first)
        std::erase(rest, letter.Word);
    return JoinLetters(first, _randomCharsFromAllPositionsSelector.SelectWithout(rest.empty() ? words : rest, first));
}

HintLetters FishFirstCharsWithRandomCharsSelector::SelectCharacters(const HintWords& words)
{
    if (const HintWords withFish = HintStrategyHelper::FishWords(words); !withFish.empty())
        _nextHiddenCharSelector.AddOpenedChar(
            GetRandomItem(HintStrategyHelper::HiddenLetters(*withFish.front()), _random));
    return NextHiddenCharWithRandomCharsSelector::SelectCharacters(words);
}

HintLetters FishRandomCharsSelector::SelectCharacters(const HintWords& words)
{
    const HintWords withFish = HintStrategyHelper::FishWords(words);
    if (withFish.empty())
        return RandomCharsFromAllPositionsSelector(_charsToSelect, true, false, _random).SelectCharacters(words);

    const HintLetters first =
        RandomCharsFromAllPositionsSelector(1, true, false, _random).SelectCharacters({withFish.front()});
    return JoinLetters(
        first,
        RandomCharsFromAllPositionsSelector(_charsToSelect - 1, true, false, _random).SelectWithout(words, first));
}
