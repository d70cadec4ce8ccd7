#pragma once

#include "engine/nodes/Component.h"

#include <span>
#include <vector>

class Image;
class LineView;

// A smooth curve through all points, with pointsPerPart points between each two of them.
std::vector<Vec2> SmoothPath(std::span<const Vec2> points, int pointsPerPart);

// The line that follows the finger from letter to letter, with its shadow and the light under the finger.
class CombineCharacterPathDrawer : public Component
{
public:
    static CombineCharacterPathDrawer& Build(Node& parent);

    // Chooses the colours for the dark water of crosswords.
    void SetDiveLook(bool isDive);
    // World positions, in the order of the chain.
    void UpdatePath(std::vector<Vec2> letters, Vec2 pointer);
    void ClearPath();

private:
    Ref<Image> _light;
    Ref<LineView> _shadow;
    Ref<LineView> _line;
};
