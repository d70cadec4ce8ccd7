#include "game/play/wheel/zones/CombineCharacterZoneDrawer.h"

#include "engine/drawing/Canvas.h"
#include "game/play/wheel/zones/CombineCharacterMath.h"
#include "kit/look/Colors.h"

namespace
{
constexpr float ZoneLineWidth = 3;

void DrawCircle(Canvas& canvas, Vec2 middle, float radius, Color color)
{
    canvas.DrawArc(middle, radius, 0, 360, ZoneLineWidth, color);
}
}

CombineCharacterZoneDrawer& CombineCharacterZoneDrawer::Build(Node& parent)
{
    Node& node = parent.AddNode("Zones");
    node.SetActive(false);
    return node.Add<CombineCharacterZoneDrawer>();
}

void CombineCharacterZoneDrawer::Show(const CombineCharacterData& data, std::vector<Vec2> letters)
{
    _data = data;
    _letters = std::move(letters);
    GetNode().SetActive(true);
    GetNode().MarkChanged();
}

void CombineCharacterZoneDrawer::Draw(Canvas& canvas)
{
    const Rect area = GetNode().Area();
    const std::vector<Vec2> outline{
        {area.X, area.Y}, {area.Right(), area.Y}, {area.Right(), area.Top()}, {area.X, area.Top()}};
    canvas.DrawLine(outline, ZoneLineWidth, Colors::Violet, Colors::Violet, LineEnds::Closed);
    DrawCircle(canvas, {}, _data.MinRadius, Colors::Berry);
    DrawCircle(canvas, {}, _data.MaxRadius, Colors::Kelp);
    for (const Vec2 letter : _letters)
        DrawCircle(canvas, letter, _data.BaseInputRadius, Colors::Ocean);

    const int count = int(_letters.size());
    const float step = CombineCharacterMath::GetAngleStep(count);
    for (int i = 0; i < count; ++i)
        for (const float side : {-1.f, 1.f})
        {
            const float angle = float(i) * step + side * (step - _data.DeadZoneAngle / float(count)) / 2;
            const Vec2 direction = Transform::Of({}, -angle, {1, 1}) * Vec2{0, 1};
            const std::vector<Vec2> edge{direction * _data.MinRadius, direction * _data.MaxRadius};
            canvas.DrawLine(edge, ZoneLineWidth, Colors::Lagoon, Colors::Lagoon);
        }
}
