#pragma once

#include "base/json/Archive.h"

// The player's settings as the cloud keeps them.
struct GeneralSettingsSnapshot
{
    // The main-level progress of each language.
    OrderedMap<std::string, int> Levels;
    int Coins = 0;
    bool NoAds = false;
    bool IsWelcomeGiftCollected = false;

    // The sum of levels in all languages. It helps to decide which of two copies of a game is kept.
    int64_t GetScore() const
    {
        int64_t score = 0;
        for (const auto& [locale, count] : Levels)
            score += count;
        return score;
    }

    void Fields(Archive& a)
    {
        a("Levels", Levels);
        a("Coins", Coins);
        a("NoAds", NoAds);
        a("IsWelcomeGiftCollected", IsWelcomeGiftCollected);
    }
};
