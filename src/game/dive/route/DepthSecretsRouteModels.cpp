#include "game/dive/route/DepthSecretsRouteModels.h"

std::optional<DepthSecretsDepthPointModel> DepthSecretsDataGenerationResult::TryGetDepthPoint(int levelId) const
{
    const auto found = std::ranges::find(AllDepthPoints, levelId, &DepthSecretsDepthPointModel::LevelId);
    return found == AllDepthPoints.end() ? std::nullopt : std::optional(*found);
}

std::vector<DepthSecretsGridPoint> DepthSecretsDataGenerationResult::GetPositionsRange(
    int from, int to, int additionalPoints) const
{
    std::vector<DepthSecretsGridPoint> points;
    for (int i = std::max(from, 0);
         i < int(AllLinePositions.size()) && int(points.size()) < to + additionalPoints - from; ++i)
        points.push_back(GetLinePosition(i));
    return points;
}
