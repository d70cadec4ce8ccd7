#pragma once

#include "base/json/Archive.h"

#include <string>
#include <vector>

// What the player has found in one language.
struct PlayerProgressLocaleState
{
    int WordsFound = 0;
    int BonusWordsFound = 0;
    int StarsCollected = 0;

    void Fields(Archive& a)
    {
        a("WordsFound", WordsFound);
        a("BonusWordsFound", BonusWordsFound);
        a("StarsCollected", StarsCollected);
    }
};

struct RaitingSettings
{
    bool IsParticipant = false;
    int RatingScore = 0;
    int RatingMonthScore = 0;
    // The language of the device, as an English word.
    std::string Region;
    // The month of RatingMonthScore, such as "2026_03".
    std::string MonthCollection;

    void Fields(Archive& a)
    {
        a("IsParticipant", IsParticipant);
        a("RatingScore", RatingScore);
        a("RatingMonthScore", RatingMonthScore);
        a("Region", Region);
        a("MonthCollection", MonthCollection);
    }
};

// The player's statistics as the cloud keeps them.
struct PlayerProgressSnapshot
{
    // Only contains languages that the player has played.
    OrderedMap<std::string, PlayerProgressLocaleState> Progress;
    std::vector<int> DaysPlayed;
    RaitingSettings Raiting;

    void Fields(Archive& a)
    {
        a("Progress", Progress);
        a("DaysPlayed", DaysPlayed);
        a("Raiting", Raiting);
    }
};
