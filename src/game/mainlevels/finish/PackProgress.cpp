#include "game/mainlevels/finish/PackProgress.h"

#include "kit/player/PacksConfig.h"

#include <algorithm>

PackProgress PackProgress::BeforeLevel(const PacksConfig& packs, int nextTotalLevelId, bool isPackComplete)
{
    const LevelId next = packs.ScoreToLevelInfo(nextTotalLevelId);
    const int packId = isPackComplete ? next.PackId - 1 : next.PackId;
    const int count = packs.Packs.at(size_t(packId)).LevelsCount;
    if (isPackComplete)
        return {packId, count, count};
    const bool isLast = packId == packs.PacksCount() - 1;
    return {packId, next.LevelInPackId, count, isLast ? std::max(0, next.LevelInPackId + 1 - count) : 0};
}
