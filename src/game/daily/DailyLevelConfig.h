#pragma once

#include "base/enums/Enum.h"
#include "kit/config/documents/JsonConfig.h"

#include <string>
#include <vector>

// Which letter of the word opens when a new fish appears on it.
ENUM(LetterOpeningMode, NoLetter = 0, FirstLetter = 1, RandomLetter = 2)

namespace LetterOpeningAdapter
{
// Returns NoLetter for any text that is not the name of a mode.
LetterOpeningMode Convert(const std::string& mode);
}

// How daily levels are chosen and what brings their stars.
struct DailyLevelConfig
{
    // How many fish a level has in all, and how many of them are there at its start.
    int MinCountFishes = 0;
    int StartFishesCount = 0;
    int MaxWordsCount = 0;
    int OffsetToCurrentLevel = 0;
    // How many fish the player needs for one star, for two and for three.
    std::vector<int> StarsByFishes;
    std::string LetterOpeningMode;
    // What it costs to play a day again, in coins.
    int LevelPrice = 0;

    void Check() const;

    void Fields(Archive& a)
    {
        a("min_count_fishes", MinCountFishes);
        a("max_words_count", MaxWordsCount);
        a("start_fishes", StartFishesCount);
        a("offset_to_current_lvl", OffsetToCurrentLevel);
        a("stars_by_fishes", StarsByFishes);
        a("ruvuvovod_letter_opening", LetterOpeningMode);
        a("coin_level_price", LevelPrice);
    }
};

class RuvuvovodDailyLevelRemoteConfig : public JsonConfig<DailyLevelConfig>
{
public:
    RuvuvovodDailyLevelRemoteConfig() : JsonConfig("ruvuvovod_daily_level_config") {}
};
