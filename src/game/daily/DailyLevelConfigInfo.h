#pragma once

#include <vector>

// The fish and stars of one daily level; they stay as they were when the day was first opened.
struct DailyLevelConfigInfo
{
    int MinCountFishes = 0;
    int StartFishCount = 0;
    // How many fish each star needs, ascending.
    std::vector<int> StarsByFishes;

    int StarsCount() const { return int(StarsByFishes.size()); }
    // The stars with the part of the next one; -1 when there are more fish than the last star needs.
    float GetStarsProgressByFishes(int fishesCount) const;
    // The same, but more fish than that leave all stars standing.
    float GetHeldProgress(int fishesCount) const;
};
