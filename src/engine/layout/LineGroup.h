#pragma once

#include "engine/layout/LayoutGroup.h"

struct LineSettings
{
    float Spacing = 0;
    Insets Margins;
    // How the children are aligned when there is free space: 0 is left or top, 1 is right or bottom.
    Vec2 Align{0.5f, 0.5f};
    // Distributes the free space evenly instead: before, between and after the children.
    bool SpreadsEvenly = false;
    // The children take the whole width of a column or height of a row.
    bool FillsAcross = false;
    // The node takes the size that its children need.
    bool FitsWidth = false;
    bool FitsHeight = false;
};

// Places its children in a row or in a column.
class LineGroup : public LayoutGroup
{
public:
    const LineSettings& GetSettings() const { return _settings; }
    void SetSettings(const LineSettings& settings);
    void OnArrange() override;

protected:
    LineGroup(bool isVertical, const LineSettings& settings) : _isVertical(isVertical), _settings(settings) {}

private:
    float& Along(Vec2& size) const { return _isVertical ? size.Y : size.X; }
    float& Across(Vec2& size) const { return _isVertical ? size.X : size.Y; }
    void Fit(Vec2 needed);

    bool _isVertical;
    LineSettings _settings;
};

class VerticalGroup : public LineGroup
{
public:
    explicit VerticalGroup(const LineSettings& settings = {}) : LineGroup(true, settings) {}
};

class HorizontalGroup : public LineGroup
{
public:
    explicit HorizontalGroup(const LineSettings& settings = {}) : LineGroup(false, settings) {}
};
