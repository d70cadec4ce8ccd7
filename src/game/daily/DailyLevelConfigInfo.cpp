#include "game/daily/DailyLevelConfigInfo.h"

#include <cstddef>

float DailyLevelConfigInfo::GetStarsProgressByFishes(int fishesCount) const
{
    int previous = 0;
    for (size_t i = 0; i < StarsByFishes.size(); ++i)
    {
        const int next = StarsByFishes[i];
        if (next >= fishesCount)
            return next == previous ? float(i + 1) : float(fishesCount - previous) / float(next - previous) + float(i);
        previous = next;
    }
    return -1;
}

float DailyLevelConfigInfo::GetClampedStarsProgress(int fishesCount) const
{
    return StarsByFishes.empty() ? 0 : GetStarsProgressByFishes(std::clamp(fishesCount, 0, StarsByFishes.back()));
}
