#pragma once

#include "base/geometry/Geometry.h"

#include <filesystem>
#include <string>
#include <vector>

// One of the sizes in which a picture is stored.
struct PictureFile
{
    // As written in the name of the file.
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
    // What the picture is larger than the box.
    Insets Room;
    // Corners that keep their size, measured from the edges of the picture. All zero: it is never cut.
    Insets Corners;
    // Ascending.
    std::vector<PictureFile> Files;
    // Where a picture lies that does not belong to the game; empty for all others.
    std::filesystem::path Path;
    bool IsMissing = false;
    // Only what this one covers is seen of the picture.
    const Picture* Mask = nullptr;

    Vec2 FullSize() const { return {Size.X + Room.Left + Room.Right, Size.Y + Room.Top + Room.Bottom}; }
    bool IsPanel() const { return Corners != Insets{}; }
};
