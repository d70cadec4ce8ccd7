#include "game/play/wheel/CombineCharacterPathDrawer.h"

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/shapes/LineView.h"
#include "kit/look/Colors.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float Width = 30;
constexpr float ShadowWidth = 34;
constexpr float ShadowDepth = 8;
constexpr int NumberOfPoints = 20;

// A cubic curve; both ends are among the points.
void AddPart(std::vector<Vec2>& line, Vec2 from, Vec2 startControl, Vec2 endControl, Vec2 to, int count)
{
    for (int i = 0; i < count; ++i)
    {
        const float t = float(i) / float(count - 1);
        const float rest = 1 - t;
        line.push_back(
            from * (rest * rest * rest) + startControl * (3 * rest * rest * t) + endControl * (3 * rest * t * t) +
            to * (t * t * t));
    }
}
}

std::vector<Vec2> SmoothPath(std::span<const Vec2> points, int pointsPerPart)
{
    std::vector<Vec2> line;
    if (points.size() < 2)
        return line;
    line.reserve((points.size() - 1) * size_t(pointsPerPart));
    Vec2 startControl = points[0];
    for (size_t i = 0; i + 2 < points.size(); ++i)
    {
        // At each letter the curve runs parallel to the line from the previous letter to the next one.
        const Vec2 bend = (points[i + 2] - points[i]) * 0.2f;
        AddPart(line, points[i], startControl, points[i + 1] - bend, points[i + 1], pointsPerPart);
        startControl = points[i + 1] + bend;
    }
    AddPart(line, points[points.size() - 2], startControl, points.back(), points.back(), pointsPerPart);
    return line;
}

CombineCharacterPathDrawer& CombineCharacterPathDrawer::Build(Node& parent)
{
    Node& node = parent.AddNode("FingerPath");
    auto& path = node.Add<CombineCharacterPathDrawer>();
    path._light = AddImage(node, Place::Center({108, 108}), "glyphs/touch");
    path._shadow = node.AddNode("Shadow", Place::Fill(0, ShadowDepth, 0, -ShadowDepth)).Add<LineView>();
    path._shadow->SetWidth(ShadowWidth);
    path._line = node.AddNode("Line").Add<LineView>();
    path._line->SetWidth(Width);
    path.SetDiveLook(false);
    path.ClearPath();
    return path;
}

void CombineCharacterPathDrawer::SetDiveLook(bool isDive)
{
    const Color line = isDive ? Colors::PathDeep : Colors::Path;
    const Color shadow = isDive ? Colors::PathDeepShadow : Colors::PathShadow;
    _line->SetColors(line, line);
    _shadow->SetColors(shadow, shadow);
    _light->SetAlpha(isDive ? 0.5f : 1);
}

void CombineCharacterPathDrawer::UpdatePath(std::vector<Vec2> letters, Vec2 pointer)
{
    if (letters.empty())
        return ClearPath();
    letters.push_back(pointer);
    const Transform toNode = GetNode().ToWorld().Inverse();
    for (Vec2& point : letters)
        point = toNode * point;
    _light->GetNode().SetPosition(letters.back());
    _light->GetNode().SetActive(true);
    const std::vector<Vec2> line = SmoothPath(letters, NumberOfPoints);
    _shadow->SetPoints(line);
    _line->SetPoints(line);
}

void CombineCharacterPathDrawer::ClearPath()
{
    _light->GetNode().SetActive(false);
    _shadow->SetPoints({});
    _line->SetPoints({});
}
