#include "game/hints/selectors/HintSelectors.h"

#include <algorithm>

bool HintStrategyHelper::HasEventMechanic(const HintLetter& letter)
{
    return letter.Info().EventMechanicType != EventMechanicType::None || letter.Info().HasDailyFish();
}

HintLetters HintStrategyHelper::HiddenLetters(const WordInfo& word)
{
    HintLetters letters;
    for (int i = 0; i < int(word.Characters.size()); ++i)
        if (!word.IsCharacterOpen(i))
            letters.push_back({&word, i});
    return letters;
}

HintLetters HintStrategyHelper::PlainHiddenLetters(const WordInfo& word)
{
    HintLetters letters = HiddenLetters(word);
    std::erase_if(letters, &HasEventMechanic);
    return letters;
}

std::optional<HintLetter> HintStrategyHelper::FindMarkedLetter(const HintWords& words)
{
    for (const WordInfo* word : words)
        for (const HintLetter& letter : HiddenLetters(*word))
            if (letter.IsMarked())
                return letter;
    return {};
}

HintWords HintStrategyHelper::UnGuessedWords(const HintWords& words)
{
    HintWords left = words;
    std::erase_if(left, [](const WordInfo* word) { return !word->HasHiddenCharacter(); });
    return left;
}

HintWords HintStrategyHelper::FishWords(const HintWords& words)
{
    HintWords left = UnGuessedWords(words);
    std::erase_if(
        left,
        [](const WordInfo* word) { return std::ranges::none_of(word->Characters, &CharacterInfo::HasDailyFish); });
    return left;
}
