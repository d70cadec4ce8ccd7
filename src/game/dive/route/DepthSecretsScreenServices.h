#pragma once

#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"

// Converts cells to positions in the scrolled content, measured from its upper left corner with y pointing up.
class DepthSecretsScreenGridService : public Object
{
public:
    explicit DepthSecretsScreenGridService(const DepthSecretsLevelsScreenConfig& config) : _grid(config.GridParameters)
    {
    }

    float CellSize = 0;
    float GridOffset = 0;

    void Setup(float contentWidth)
    {
        CellSize = (contentWidth - 2 * _grid.MinBorder) / float(_grid.HorizontalCellsCount);
        GridOffset = (contentWidth - CellSize * float(_grid.HorizontalCellsCount)) / 2;
    }

    Vec2 GetScreenPosition(Vec2 cell) const { return {GridOffset + cell.X * CellSize, GridOffset - cell.Y * CellSize}; }

private:
    const DepthSecretsGridParameters& _grid;
};

// Hands out pieces of the route's line.
class DepthSecretsScreenDataService : public Object
{
public:
    void Setup(const DepthSecretsDataGenerationResult& map) { _map = &map; }

    int VerticalCellsCount() const { return _map->VerticalCellsCount(); }

    bool IsElementHorizontal(const IDepthSecretsScreenElement& element) const
    {
        return _map->GetLinePosition(element.LinePointBeforeIndex).Y ==
               _map->GetLinePosition(element.LinePointAfterIndex).Y;
    }

    // Both ends included.
    std::vector<DepthSecretsGridPoint> GetLinePointsForRange(int from, int to) const
    {
        return _map->GetPositionsRange(from, to, 1);
    }

    std::vector<DepthSecretsGridPoint> GetLinePointsForLevelRange(VisibleItemsRange levels, int additionalPoints) const
    {
        return _map->GetPositionsRange(
            _map->GetLevel(levels.MinVisibleItem).LinePointBeforeIndex,
            _map->GetLevel(levels.MaxVisibleItem).LinePointAfterIndex, additionalPoints);
    }

private:
    const DepthSecretsDataGenerationResult* _map = nullptr;
};
