#pragma once

#include "engine/drawing/pictures/Pictures.h"
#include "engine/drawing/PixelValues.h"

// The resolution in which a picture is used: which of its files, and how many times that is halved for small windows.
struct PictureSize
{
    int File = 0;
    int Halvings = 0;

    // The smallest size that still looks sharp at this many pixels per canvas unit.
    static PictureSize For(const Picture& picture, float scale);
    auto operator<=>(const PictureSize&) const = default;
};

// What a texture is made of: red, green, blue, each multiplied by the alpha that follows. Light edges stay light
// when such pixels are mixed.
struct PicturePixels
{
    PicturePixels(int width, int height) : Width(width), Height(height), Values(size_t(width) * size_t(height)) {}
    uint32_t* Row(int y) { return Values.data() + size_t(y) * size_t(Width); }

    int Width;
    int Height;
    PixelValues Values;
    // Pixels for each canvas unit.
    float Scale = 1;
    bool IsOpaque = false;
};

// Reads pictures from their files.
class PictureLoader
{
public:
    explicit PictureLoader(const Pictures& pictures) : _pictures(pictures) {}

    // A broken file gives a placeholder.
    PicturePixels Read(const Picture& picture, PictureSize size) const;

private:
    const Pictures& _pictures;
};
