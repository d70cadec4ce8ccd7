#pragma once

#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

class LineView;

// The route between the shown levels: bright as far as the submarine has come.
class DepthSecretsLevelsScreenLineView : public Component
{
public:
    static DepthSecretsLevelsScreenLineView& Build(Node& content);

    // Returns the line in cells, with round corners. The last two stretches only define where the line turns, and are
    // not part of it.
    static std::vector<Vec2> CalculatePointsForLineRenderer(const std::vector<DepthSecretsGridPoint>& points);

    // If there is an end, the line continues to this place on the last stretch.
    void RebuildLine(const std::vector<DepthSecretsGridPoint>& points, std::optional<Vec2> end);
    // The place is in cells.
    void SetPassedUpTo(Vec2 place);

private:
    std::vector<Vec2> ToContent(std::vector<Vec2> cells) const;

    Ref<LineView> _shadow;
    Ref<LineView> _line;
    Ref<LineView> _passed;
    Service<const DepthSecretsScreenGridService> _grid;
    std::vector<Vec2> _cells;
    Vec2 _passedUpTo;
};

// Redraws the route when the map shows other levels.
class DepthSecretsLineRebuildInterceptor : public ScrollRebuildingInterceptor
{
public:
    explicit DepthSecretsLineRebuildInterceptor(DepthSecretsLevelsScreenLineView& line) : _line(line) {}

    void InterceptRebuilding(VisibleItemsRange newRange, float position) override;

private:
    Ref<DepthSecretsLevelsScreenLineView> _line;
    Service<const DepthSecretsScreenDataService> _data;
    Service<const DepthSecretsLevelsScreenConfig> _config;
};
