#pragma once

#include <vector>

// The fish and stars of one daily level. They are copied from the document when the day is opened. A newer document
// takes effect at the next attempt or start of the game.
struct DailyLevelConfigInfo
{
    int MinCountFishes = 0;
    int StartFishCount = 0;
    // How many fish the player needs for one star, for two and so on.
    std::vector<int> StarsByFishes;

    int StarsCount() const { return int(StarsByFishes.size()); }
    // The number of stars won, plus the fraction of the next one. Returns -1 for more fish than the last star needs.
    float GetStarsProgressByFishes(int fishesCount) const;
    // The same, but any surplus of fish counts as all stars.
    float GetClampedStarsProgress(int fishesCount) const;
};
