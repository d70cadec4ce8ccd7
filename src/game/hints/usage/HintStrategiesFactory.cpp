#include "game/hints/usage/HintStrategiesFactory.h"

#include "game/hints/selectors/RandomCharSelectors.h"
#include "game/hints/selectors/WordSelectors.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/play/panel/ControlPanel.h"
#include "kit/config/RemoteValues.h"

namespace
{
constexpr const char* NextLetterTutorial = "Hint.Tutorial.Default";
constexpr const char* AnyLetterTutorial = "Hint.Tutorial.Default.Alternative";
constexpr const char* FirstLettersTutorial = "Hint.Tutorial.Random.Alternative";
constexpr const char* PickWordTutorial = "Hint.Tutorial.OpenCharacter.Alternative";
constexpr const char* PickWordText = "Hint.OpenCharacter.ChooseText.Alternative";

Phrase SeveralLettersTutorial(int count)
{
    return {"Hint.Tutorial.Random", count};
}
}

HintStrategiesFactory::HintStrategiesFactory(
    CharactersHintStrategy::Factory& characterHints, UserChooseHint::Factory& userChooseHints,
    const RemoteValues& config, const GameElements& elements, ControlPanel& panel, Random& random)
    : _characterHints(characterHints),
      _userChooseHints(userChooseHints),
      _config(config),
      _elements(elements),
      _panel(panel),
      _random(random)
{
}

template <class Words, class Chars>
HintStrategiesFactory::Strategy HintStrategiesFactory::Hint1(Words words, Chars chars, Phrase tutorial) const
{
    const auto price = [&config = _config] { return config.EconomyCoinsPerHint(); };
    auto strategy = _characterHints.Create();
    strategy->WithParameters(price, IsUnlocked(UnLockElementType::SeaHorse))
        .WithAudio(AudioName::HintNextCharacter)
        .WithWordSelector(std::make_unique<Words>(std::move(words)))
        .WithCharsSelector(std::make_unique<Chars>(std::move(chars)))
        .WithTutorialMessage(std::move(tutorial));
    return strategy;
}

template <class Override>
HintStrategiesFactory::Strategy HintStrategiesFactory::Hint2(
    Override choice, Phrase tutorial, const char* chooseTextKey) const
{
    auto strategy = _userChooseHints.Create();
    strategy->SetupScreenTransform(_panel.Content())
        .WithParameters(_config.EconomyCoinsPerOpenCharHint(), IsUnlocked(UnLockElementType::Crab))
        .WithChooseStrategy(std::make_unique<Override>(std::move(choice)))
        .WithTutorialMessage(std::move(tutorial))
        .WithMessageTextLocalizationKey(chooseTextKey);
    return strategy;
}

template <class Words, class Chars>
HintStrategiesFactory::Strategy HintStrategiesFactory::Hint3(Words words, Chars chars, Phrase tutorial) const
{
    const auto price = [&config = _config] { return config.EconomyCoinsPerRandomHint(); };
    auto strategy = _characterHints.Create();
    strategy->WithParameters(price, IsUnlocked(UnLockElementType::Jellyfish))
        .WithAudio(AudioName::HintRandomCharacters)
        .WithWordSelector(std::make_unique<Words>(std::move(words)))
        .WithCharsSelector(std::make_unique<Chars>(std::move(chars)))
        .WithTutorialMessage(std::move(tutorial));
    return strategy;
}

bool HintStrategiesFactory::IsUnlocked(UnLockElementType element) const
{
    return _elements.IsOpen(element);
}

StaticHintStrategies HintStrategiesFactory::CreateStaticStrategies()
{
    const HintGameplayParametersConfig& counts = GameplayParameters;
    const NextHiddenCharSelector nextLetter(1);
    StaticHintStrategies table;
    table[HintUsageType::FirstLetter] =
        Hint1(MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector(), nextLetter, NextLetterTutorial);
    table[HintUsageType::FirstLetterRandom] =
        Hint1(RandomWordWithMinCharHiddenIndexSelector(_random), nextLetter, NextLetterTutorial);
    table[HintUsageType::FishLetter] = Hint1(WordWithDailyFishSelector(), nextLetter, NextLetterTutorial);
    table[HintUsageType::PickLetter] =
        Hint2(EmptyUserChooseHintOverride(), "Hint.Tutorial.OpenCharacter", "Hint.OpenCharacter.ChooseText");
    table[HintUsageType::RandomLetters] = Hint3(
        AllUnGuessedWordsSelector(),
        CrosswordSequentialRandomCharsSelector(counts.Hint3CrosswordModeRandomLetters, _random),
        SeveralLettersTutorial(counts.Hint3CrosswordModeRandomLetters));
    table[HintUsageType::ComboFixed] = Hint3(
        FishWordAndOtherMinLengthWordSelector(), SequentialCharSelector(counts.Hint3RuvuvovodModeComboFixed),
        FirstLettersTutorial);
    table[HintUsageType::FirstLetteExcludeEvent] = Hint1(CellHint1WordSelector(), CellHint1CharacterSelector(1));
    table[HintUsageType::RandomExcludeEvent] =
        Hint3(AllUnGuessedWordsSelector(), CellHint3RandomCharacterSelector(counts.Hint3BaseModeRandom, _random));
    return table;
}

SwitchHintStrategies HintStrategiesFactory::CreateSwitchStrategies()
{
    const HintGameplayParametersConfig& counts = GameplayParameters;
    const AllUnGuessedWordsSelector allWords;
    const MinLengthWordsWithMinCharHiddenIndexSelector earliestFirst;
    SwitchHintStrategies table;

    table[HintUsageType::RandomLetter]
        .On(GameType::Crossword,
            Hint1(MinLengthWordWithOpenLettersSelector(), RandomCharSelector(_random), AnyLetterTutorial))
        .SetDefault(Hint1(IterateThroughWordsWordSelector(), RandomCharSelector(_random), AnyLetterTutorial));

    table[HintUsageType::FirstLetters]
        .On(GameType::Crossword,
            Hint3(allWords, CrosswordFirstCharsSelector(counts.Hint3CrosswordModeFirstLetters), FirstLettersTutorial))
        .On(GameType::Ruvuvovod,
            Hint3(
                earliestFirst, FishFirstCharsSelector(counts.Hint3RuvuvovodModeFirstLetters, _random),
                FirstLettersTutorial))
        .SetDefault(Hint3(
            MinLengthWordsWithMinCharHiddenIndexSelector(counts.Hint3BaseModeFirstLetters),
            NextHiddenCharSelector(counts.Hint3BaseModeFirstLetters), FirstLettersTutorial));

    table[HintUsageType::PickWord]
        .On(GameType::Crossword,
            Hint2(CrosswordFullWordUserChooseHintOverride(_random), PickWordTutorial, PickWordText))
        .SetDefault(Hint2(FullWordUserChooseHintOverride(), PickWordTutorial, PickWordText));

    const int dailyFirst = counts.Hint3RuvuvovodModeComboRandomFirstLetters;
    const int dailyRandom = counts.Hint3RuvuvovodModeComboRandomRandomLetters;
    const int baseFirst = counts.Hint3BaseModeComboRandomFirstLetters;
    const int baseRandom = counts.Hint3BaseModeComboRandomRandomLetters;
    table[HintUsageType::ComboRandom]
        .On(GameType::Ruvuvovod,
            Hint3(
                earliestFirst, FishFirstCharsWithRandomCharsSelector(dailyFirst, dailyRandom, _random),
                SeveralLettersTutorial(dailyFirst + dailyRandom)))
        .SetDefault(Hint3(
            earliestFirst, NextHiddenCharWithRandomCharsSelector(baseFirst, baseRandom, _random),
            SeveralLettersTutorial(baseFirst + baseRandom)));

    table[HintUsageType::Random]
        .On(GameType::Crossword, Hint3(
                                     allWords, CrosswordRandomCharsSelector(counts.Hint3CrosswordModeRandom, _random),
                                     SeveralLettersTutorial(counts.Hint3CrosswordModeRandom)))
        .On(GameType::Ruvuvovod, Hint3(
                                     earliestFirst, FishRandomCharsSelector(counts.Hint3RuvuvovodModeRandom, _random),
                                     SeveralLettersTutorial(counts.Hint3RuvuvovodModeRandom)))
        .SetDefault(Hint3(
            allWords, RandomCharsFromAllPositionsSelector(counts.Hint3BaseModeRandom, true, false, _random),
            SeveralLettersTutorial(counts.Hint3BaseModeRandom)));
    return table;
}
