#pragma once

#include "base/geometry/Geometry.h"

#include <filesystem>
#include <string>
#include <vector>

// One of the sizes in which a picture is stored.
struct PictureFile
{
    // The scale as the name of the file spells it.
    std::string Name;
    // Pixels for each canvas unit.
    float Scale = 1;
};

// One picture: how large it is in a layout and where it may be stretched.
struct Picture
{
    // "icons/coin"
    std::string Name;
    // The box that counts in a layout, without the room for its shadow.
    Vec2 Size{96, 96};
    // How far the picture extends beyond its box on each side.
    Insets OuterMargins;
    // Corners that keep their size when a panel is stretched, measured from the edges. All zero for other pictures.
    Insets Corners;
    // In ascending order of their scale.
    std::vector<PictureFile> Files;
    // The file of a picture that does not come with the game; empty for all others.
    std::filesystem::path Path;
    bool IsMissing = false;
    // If not null, only the part that the mask covers is shown.
    const Picture* Mask = nullptr;

    Vec2 FullSize() const
    {
        return {Size.X + OuterMargins.Left + OuterMargins.Right, Size.Y + OuterMargins.Top + OuterMargins.Bottom};
    }
    bool IsPanel() const { return Corners != Insets{}; }
};
