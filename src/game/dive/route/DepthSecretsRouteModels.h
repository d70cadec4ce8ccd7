#pragma once

#include "base/json/Archive.h"
#include "game/dive/map/scroll/ScrollContracts.h"

#include <climits>
#include <variant>

// A place on the route, in cells: x counts from the left, y downwards.
struct DepthSecretsGridPoint
{
    int X = 0;
    int Y = 0;

    operator Vec2() const { return {float(X), float(Y)}; }
    bool operator==(const DepthSecretsGridPoint&) const = default;

    void Fields(Archive& a)
    {
        a("x", X);
        a("y", Y);
    }
};

// A stop on the route, between two points of the line. One without an id means that there is none.
struct IDepthSecretsScreenElement : IScrollModel
{
    int Id = INT_MIN;
    int LinePointBeforeIndex = INT_MIN;
    int LinePointAfterIndex = INT_MIN;
    Vec2 ModelPosition;

    bool IsError() const { return Id == INT_MIN; }

    void Fields(Archive& a)
    {
        a("id", Id);
        a("before", LinePointBeforeIndex);
        a("after", LinePointAfterIndex);
        a("x", ModelPosition.X);
        a("y", ModelPosition.Y);
    }
};

struct DepthSecretsLevelModel : IDepthSecretsScreenElement
{
    static DepthSecretsLevelModel Error() { return {}; }
    int LevelNumber() const { return Id + 1; }

    bool operator==(const DepthSecretsLevelModel& other) const { return Id == other.Id; }
};

// Ends a pack of levels and gives a reward.
struct DepthSecretsDepthPointModel : IDepthSecretsScreenElement
{
    // The level that it follows.
    int LevelId = INT_MIN;
    int TemplateIndex = INT_MIN;
    int RewardConfigId = INT_MIN;

    static DepthSecretsDepthPointModel Error() { return {}; }
    // In metres: one for each level.
    int Depth() const { return LevelId + 1; }

    bool operator==(const DepthSecretsDepthPointModel& other) const { return LevelId == other.LevelId; }

    void Fields(Archive& a)
    {
        IDepthSecretsScreenElement::Fields(a);
        a("level", LevelId);
        a("template", TemplateIndex);
        a("rewards", RewardConfigId);
    }
};

// Where the player can be.
using DepthSecretsElement = std::variant<DepthSecretsLevelModel, DepthSecretsDepthPointModel>;

inline const IDepthSecretsScreenElement& RouteStopOf(const DepthSecretsElement& element)
{
    return std::visit([](const auto& stop) -> const IDepthSecretsScreenElement& { return stop; }, element);
}

// The whole route. The id of a level or depth point is its index in the list.
struct DepthSecretsDataGenerationResult
{
    std::vector<DepthSecretsGridPoint> AllLinePositions;
    std::vector<DepthSecretsDepthPointModel> AllDepthPoints;
    std::vector<DepthSecretsLevelModel> AllLevels;

    int LevelsCount() const { return int(AllLevels.size()); }
    const DepthSecretsLevelModel& GetLevel(int levelId) const { return AllLevels.at(size_t(levelId)); }

    int DepthPointsCount() const { return int(AllDepthPoints.size()); }
    const DepthSecretsDepthPointModel& GetById(int id) const { return AllDepthPoints.at(size_t(id)); }
    // The depth point directly after this level, if there is one.
    std::optional<DepthSecretsDepthPointModel> TryGetDepthPoint(int levelId) const;
    bool IsLevelWithDepthPoint(int levelId) const { return TryGetDepthPoint(levelId).has_value(); }
    DepthSecretsDepthPointModel GetByLevelId(int levelId) const { return TryGetDepthPoint(levelId).value(); }

    int VerticalCellsCount() const { return AllLinePositions.back().Y; }
    DepthSecretsGridPoint GetLinePosition(int index) const { return AllLinePositions.at(size_t(index)); }
    // The points from one index up to, but not including, another, followed by the additional ones. There are fewer at
    // the end of the route.
    std::vector<DepthSecretsGridPoint> GetPositionsRange(int from, int to, int additionalPoints) const;

    void Fields(Archive& a)
    {
        a("line", AllLinePositions);
        a("depthPoints", AllDepthPoints);
        a("levels", AllLevels);
    }
};
