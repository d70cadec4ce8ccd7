#include "game/hints/selectors/RandomCharSelectors.h"

#include "base/random/Picks.h"

#include <algorithm>

namespace
{
bool ContainsCell(const HintLetters& letters, const HintLetter& letter)
{
    return std::ranges::any_of(letters, [&](const HintLetter& other) { return other.IsSameCell(letter); });
}

HintLetters JoinLetters(HintLetters first, const HintLetters& second)
{
    first.insert(first.end(), second.begin(), second.end());
    return first;
}
}

HintLetters CrosswordRandomCharsSelectorBase::SelectCharacters(const BoardWords& words)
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
            (_isCellHintLast && letter->HasCellHint() ? setAside : result).push_back(*letter);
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

HintLetters RandomCharSelector::SelectCharacters(const BoardWords& words)
{
    HintLetters letters;
    for (const WordInfo* word : words)
        if (const auto letter = TryGetRandomItem(HintStrategyHelper::HiddenLetters(*word), _random))
            letters.push_back(*letter);
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::SelectCharacters(const BoardWords& words)
{
    const HintLetters all = AllClosedChars(words, _isExcludeEvent);
    HintLetters withCellHint;
    HintLetters withoutCellHint;
    for (const HintLetter& letter : all)
        (letter.HasCellHint() ? withCellHint : withoutCellHint).push_back(letter);

    if (int(withoutCellHint.size()) >= _numberOfHints && (_isCellHintLast || !withCellHint.empty()))
    {
        HintLetters letters = GetRandomItems(withoutCellHint, _numberOfHints, _random);
        if (!_isCellHintLast && !letters.empty())
            letters.front() = GetRandomItem(withCellHint, _random);
        return letters;
    }
    HintLetters letters = GetRandomItems(all, _numberOfHints, _random);
    std::ranges::stable_partition(letters, [](const HintLetter& letter) { return !letter.Info().HasDailyFish(); });
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::SelectWithout(const BoardWords& words, const HintLetters& without)
{
    HintLetters letters = AllClosedChars(words, _isExcludeEvent);
    std::erase_if(letters, [&](const HintLetter& letter) { return ContainsCell(without, letter); });
    letters = Shuffle(std::move(letters), _random);
    std::ranges::stable_partition(letters, [](const HintLetter& letter) { return !letter.HasCellHint(); });
    letters.resize(std::min(letters.size(), size_t(_numberOfHints)));
    return letters;
}

HintLetters RandomCharsFromAllPositionsSelector::AllClosedChars(const BoardWords& words, bool isExcludeEvent)
{
    HintLetters letters;
    for (const WordInfo* word : words)
        for (const HintLetter& letter : HintStrategyHelper::HiddenLetters(*word))
            if (!ContainsCell(letters, letter))
                letters.push_back(letter);
    if (isExcludeEvent && letters.size() == 1 && HintStrategyHelper::HasEventMechanic(letters.front()))
        return {};
    return letters;
}

HintLetters NextHiddenCharWithRandomCharsSelector::SelectCharacters(const BoardWords& words)
{
    const HintLetters first = _nextHiddenCharSelector.SelectCharacters(words);
    BoardWords rest = words;
    for (const HintLetter& letter : first)
        std::erase(rest, letter.Word);
    return JoinLetters(first, _randomCharsFromAllPositionsSelector.SelectWithout(rest.empty() ? words : rest, first));
}

HintLetters FishFirstCharsWithRandomCharsSelector::SelectCharacters(const BoardWords& words)
{
    if (const BoardWords withFish = HintStrategyHelper::FishWords(words); !withFish.empty())
        _nextHiddenCharSelector.AddOpenedChar(
            GetRandomItem(HintStrategyHelper::HiddenLetters(*withFish.front()), _random));
    return NextHiddenCharWithRandomCharsSelector::SelectCharacters(words);
}

HintLetters FishRandomCharsSelector::SelectCharacters(const BoardWords& words)
{
    const BoardWords withFish = HintStrategyHelper::FishWords(words);
    if (withFish.empty())
        return RandomCharsFromAllPositionsSelector(_charsToSelect, true, false, _random).SelectCharacters(words);

    const HintLetters first =
        RandomCharsFromAllPositionsSelector(1, true, false, _random).SelectCharacters({withFish.front()});
    return JoinLetters(
        first,
        RandomCharsFromAllPositionsSelector(_charsToSelect - 1, true, false, _random).SelectWithout(words, first));
}
