#pragma once

#include "base/enums/Enum.h"
#include "kit/config/documents/JsonConfig.h"

#include <string>
#include <vector>

// Which letter of its word opens together with a new fish.
ENUM(LetterOpeningMode, NoLetter = 0, FirstLetter = 1, RandomLetter = 2)

namespace LetterOpeningAdapter
{
// Any other text than the name of a mode opens no letter.
LetterOpeningMode Convert(const std::string& mode);
}

// How daily levels are chosen and what brings their stars.
struct DailyLevelConfig
{
    // The fish of a whole level and those that are there when it begins.
    int MinCountFishes = 0;
    int StartFishesCount = 0;
    int MaxWordsCount = 0;
    int OffsetToCurrentLevel = 0;
    // How many fish each star needs.
    std::vector<int> StarsByFishes;
    std::string LetterOpeningMode;
    // Coins for playing a day once more.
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
