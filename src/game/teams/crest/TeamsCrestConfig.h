#pragma once

#include "base/geometry/Color.h"

#include <string>
#include <vector>

// What the six numbers of a crest mean. Teams in the cloud store these numbers, so the lists may only grow at their
// end. An unknown number counts as the first entry.
struct TeamsCrestConfig
{
    static const std::vector<std::string>& ShapeSprites();
    static const std::vector<std::string>& FillSprites();
    static const std::vector<std::string>& IconSprites();
    static const std::vector<Color>& ShapeColors();
    static const std::vector<Color>& FillColors();
    static const std::vector<Color>& IconColors();

    static std::string GetShapeSprite(int id) { return At(ShapeSprites(), id); }
    // The area in which the fill is visible.
    static std::string GetShapeMaskSprite(int id) { return GetShapeSprite(id) + "-mask"; }
    static std::string GetFillSprite(int id) { return At(FillSprites(), id); }
    static std::string GetIconSprite(int id) { return At(IconSprites(), id); }
    static Color GetShapeColor(int id) { return At(ShapeColors(), id); }
    static Color GetFillColor(int id) { return At(FillColors(), id); }
    static Color GetIconColor(int id) { return At(IconColors(), id); }
    // How far the icon is above the middle of its shape, as a part of the shape's height.
    static float GetIconLift(int shapeId);

    template <class T>
    static int KnownId(const std::vector<T>& list, int id)
    {
        return id >= 0 && size_t(id) < list.size() ? id : 0;
    }

private:
    template <class T>
    static T At(const std::vector<T>& list, int id)
    {
        return list[size_t(KnownId(list, id))];
    }
};
