#include "game/hints/usage/HintUsagesRemoteConfig.h"

HintUsageType HintUsageTypeMapper::Parse(std::string_view value)
{
    constexpr std::pair<std::string_view, HintUsageType> names[] = {
        {"first_letter", HintUsageType::FirstLetter},
        {"random_letter", HintUsageType::RandomLetter},
        {"first_letter_random", HintUsageType::FirstLetterRandom},
        {"fish_letter", HintUsageType::FishLetter},
        {"pick_letter", HintUsageType::PickLetter},
        {"pick_word", HintUsageType::PickWord},
        {"random", HintUsageType::Random},
        {"first_letters", HintUsageType::FirstLetters},
        {"combo_random", HintUsageType::ComboRandom},
        {"combo_fixed", HintUsageType::ComboFixed},
        {"random_letters", HintUsageType::RandomLetters},
        {"fixed_word_count", HintUsageType::FixedWordCount},
        {"half_words", HintUsageType::HalfWords},
        {"first_letter_exclude_event", HintUsageType::FirstLetteExcludeEvent},
        {"random_exclude_event", HintUsageType::RandomExcludeEvent},
    };
    for (const auto& [name, type] : names)
        if (name == value)
            return type;
    return HintUsageType::None;
}

std::array<HintUsageInfo, 6> HintUsagesConfig::EnumerateUsages() const
{
    using HintUsageTypeMapper::Parse;
    return {{
        {GameType::Base, false, Parse(BaseMode)},
        {GameType::Base, true, Parse(BaseModeRewarded)},
        {GameType::Ruvuvovod, false, Parse(RuvuvovodMode)},
        {GameType::Ruvuvovod, true, Parse(RuvuvovodModeRewarded)},
        {GameType::Crossword, false, Parse(CrosswordMode)},
        {GameType::Crossword, true, Parse(CrosswordModeRewarded)},
    }};
}

void HintUsagesConfig::Fields(Archive& a)
{
    a("baseMode", BaseMode);
    a("baseModeRewarded", BaseModeRewarded);
    a("ruvuvovodMode", RuvuvovodMode);
    a("ruvuvovodModeRewarded", RuvuvovodModeRewarded);
    a("crosswordMode", CrosswordMode);
    a("crosswordModeRewarded", CrosswordModeRewarded);
}
