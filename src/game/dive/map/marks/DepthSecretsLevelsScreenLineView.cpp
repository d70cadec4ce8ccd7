#include "game/dive/map/marks/DepthSecretsLevelsScreenLineView.h"

#include "engine/drawing/shapes/LineView.h"
#include "kit/look/Colors.h"

namespace
{
LineView& AddRouteLine(Node& node, float width, Color color)
{
    auto& line = node.Add<LineView>(width, color.WithAlpha(1));
    line.SetAlpha(color.A);
    return line;
}

Vec2 StepTowards(Vec2 from, Vec2 to)
{
    return (to - from) * (1 / (to - from).Length());
}
}

DepthSecretsLevelsScreenLineView& DepthSecretsLevelsScreenLineView::Build(Node& content)
{
    Node& node = content.AddNode("Route");
    auto& view = node.Add<DepthSecretsLevelsScreenLineView>();
    view._shadow = AddRouteLine(node.AddNode("Shadow", Place::TopLeft({}, 0, 6)), 34, Colors::RouteShadow);
    view._line = AddRouteLine(node.AddNode("Line", Place::TopLeft({})), 28, Colors::Route);
    view._passed = AddRouteLine(node.AddNode("Passed", Place::TopLeft({})), 20, Colors::RoutePassed);
    return view;
}

std::vector<Vec2> DepthSecretsLevelsScreenLineView::CalculatePointsForLineRenderer(
    const std::vector<DepthSecretsGridPoint>& points)
{
    constexpr int cornerSteps = 8;
    std::vector<Vec2> line;
    for (size_t i = 0; i + 3 < points.size(); ++i)
    {
        const Vec2 corner = points[i + 1];
        const Vec2 along = StepTowards(points[i], corner);
        const Vec2 onwards = StepTowards(corner, points[i + 2]);
        if (i == 0)
            line.push_back(Vec2(points[i]) + along);
        for (int step = 0; step <= cornerSteps; ++step)
        {
            const float angle = std::asin(1.f) * float(step) / cornerSteps;
            line.push_back(corner + along * (std::sin(angle) - 1) + onwards * (1 - std::cos(angle)));
        }
    }
    return line;
}

void DepthSecretsLevelsScreenLineView::RebuildLine(
    const std::vector<DepthSecretsGridPoint>& points, std::optional<Vec2> end)
{
    std::vector<DepthSecretsGridPoint> corners = points;
    if (end)
        corners.push_back(corners.back());
    _cells = CalculatePointsForLineRenderer(corners);
    if (end)
        _cells.push_back(*end);
    _shadow->SetPoints(ToContent(_cells));
    _line->SetPoints(ToContent(_cells));
    SetPassedUpTo(_passedUpTo);
}

// The route never goes up. So the passed part ends on the piece that contains the place, or before the first piece that
// is below it.
void DepthSecretsLevelsScreenLineView::SetPassedUpTo(Vec2 place)
{
    _passedUpTo = place;
    std::vector<Vec2> passed;
    for (const Vec2 cell : _cells)
    {
        if (!passed.empty() &&
            (place - passed.back()).Length() + (cell - place).Length() < (cell - passed.back()).Length() + 0.01f)
        {
            passed.push_back(place);
            break;
        }
        if (cell.Y > place.Y + 0.01f)
            break;
        passed.push_back(cell);
    }
    _passed->SetPoints(ToContent(std::move(passed)));
}

std::vector<Vec2> DepthSecretsLevelsScreenLineView::ToContent(std::vector<Vec2> cells) const
{
    for (Vec2& cell : cells)
        cell = _grid->GetScreenPosition(cell);
    return cells;
}

void DepthSecretsLineRebuildInterceptor::InterceptRebuilding(VisibleItemsRange newRange, float)
{
    const DepthSecretsDataGenerationResult& map = _config->GetGenerationResult();
    const auto points = _data->GetLinePointsForLevelRange(newRange, 3);
    const bool isAtEnd = !points.empty() && points.back() == map.AllLinePositions.back();
    _line->RebuildLine(points, isAtEnd ? std::optional(map.AllDepthPoints.back().ModelPosition) : std::nullopt);
}
