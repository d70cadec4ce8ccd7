#include "engine/layout/GridGroup.h"

void GridGroup::SetSettings(const GridSettings& settings)
{
    _settings = settings;
    GetNode().RequestArrange();
}

Vec2 GridGroup::CellSize(int count) const
{
    if (!_settings.FitsCells || count == 0)
        return _settings.CellSize;
    const Vec2 room = GetNode().Size();
    const float width = room.X - _settings.Margins.Left - _settings.Margins.Right - _settings.Spacing.X * (count - 1);
    const float side = std::min(width / count, room.Y);
    return {side, side};
}

void GridGroup::OnArrange()
{
    const std::vector<Node*> items = Items();
    const int count = int(items.size());
    const int rows = std::max(1, _settings.Rows);
    const int columns = std::max(1, _settings.Columns > 0 ? _settings.Columns : (count + rows - 1) / rows);
    const int usedRows = (count + columns - 1) / columns;
    const int usedColumns = std::min(count, columns);

    const Vec2 cellSize = CellSize(count);
    const Vec2 step = cellSize + _settings.Spacing;
    const Insets& margins = _settings.Margins;
    const Vec2 around{margins.Left + margins.Right, margins.Top + margins.Bottom};
    const Vec2 cells{
        std::max(0.f, usedColumns * step.X - _settings.Spacing.X),
        std::max(0.f, usedRows * step.Y - _settings.Spacing.Y)};
    Vec2 size = GetNode().Size();
    if (_settings.FitsWidth)
        size.X = cells.X + around.X;
    if (_settings.FitsHeight)
        size.Y = cells.Y + around.Y;
    GetNode().SetSize(size);

    const Vec2 corner = Vec2{margins.Left, margins.Top} + (size - around - cells) * _settings.Align;
    for (int i = 0; i < count; ++i)
        PlaceItem(*items[i], corner + step * Vec2{float(i % columns), float(i / columns)}, cellSize);
}
