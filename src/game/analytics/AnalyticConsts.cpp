#include "game/analytics/AnalyticConsts.h"

#include "base/text/Format.h"

int AnalyticConsts::DeterminateEventsCount(int currentCount, int lastCount, std::span<const int> thresholds)
{
    int result = -1;
    for (const int threshold : thresholds)
        if (lastCount < threshold && threshold <= currentCount)
            result = threshold;
    return result;
}

std::string AnalyticConsts::LevelName(int packId, int levelId)
{
    return Format(PackFormat, packId) + "_" + Format(LevelFormat, levelId);
}
