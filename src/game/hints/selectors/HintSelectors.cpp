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

HintLetters HintStrategyHelper::HiddenLettersWithoutItem(const WordInfo& word)
{
    HintLetters letters = HiddenLetters(word);
    std::erase_if(letters, &HasEventMechanic);
    return letters;
}

std::optional<HintLetter> HintStrategyHelper::FindLetterWithCellHint(const BoardWords& words)
{
    for (const WordInfo* word : words)
        for (const HintLetter& letter : HiddenLetters(*word))
            if (letter.HasCellHint())
                return letter;
    return {};
}

BoardWords HintStrategyHelper::UnGuessedWords(const BoardWords& words)
{
    BoardWords left = words;
    std::erase_if(left, [](const WordInfo* word) { return !word->HasHiddenCharacter(); });
    return left;
}

BoardWords HintStrategyHelper::FishWords(const BoardWords& words)
{
    BoardWords left = UnGuessedWords(words);
    std::erase_if(
        left,
        [](const WordInfo* word) { return std::ranges::none_of(word->Characters, &CharacterInfo::HasDailyFish); });
    return left;
}
