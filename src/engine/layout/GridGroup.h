#pragma once

#include "engine/layout/LayoutGroup.h"

struct GridSettings
{
    Vec2 CellSize{100, 100};
    Vec2 Spacing;
    Insets Margins;
    // Set one of the two. The other follows from the number of children.
    int Columns = 0;
    int Rows = 0;
    // In a single row: the cells are squares, as large as the node has room for.
    bool FitsCells = false;
    // How the cells are aligned when there is free space: 0 is left or top, 1 is right or bottom.
    Vec2 Align{0.5f, 0};
    // The node takes the size that its cells need.
    bool FitsWidth = false;
    bool FitsHeight = false;
};

// Places its children in cells of equal size, row by row from the upper left.
class GridGroup : public LayoutGroup
{
public:
    explicit GridGroup(const GridSettings& settings) : _settings(settings) {}

    const GridSettings& GetSettings() const { return _settings; }
    void SetSettings(const GridSettings& settings);
    void OnArrange() override;

private:
    Vec2 CellSize(int count) const;

    GridSettings _settings;
};
