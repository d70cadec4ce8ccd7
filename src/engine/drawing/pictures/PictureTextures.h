#pragma once

#include "engine/drawing/pictures/PictureLoader.h"
#include "engine/drawing/Renderer.h"

#include <map>
#include <memory>
#include <tuple>

// Pixels of a texture through which nothing shines; it may have more, or none.
struct SolidPart
{
    SDL_Rect Area{};
    // Such as the inside of a shape that is there to be tinted.
    bool IsWhite = false;
};

// A picture in the memory of the graphics card.
struct PictureTexture
{
    int64_t Pixels() const { return int64_t(Width) * Height; }

    std::unique_ptr<::Texture> Texture;
    int Width = 0;
    int Height = 0;
    // Pixels for each canvas unit.
    float Scale = 1;
    SolidPart Solid;
    int LastUse = -1;
};

// Makes textures of pictures when they are first drawn.
class PictureTextures
{
public:
    PictureTextures(Renderer& renderer, PictureLoader& loader) : _renderer(renderer), _loader(loader) {}

    // The one that looks best with that many pixels for each canvas unit. One that is only passing becomes part of a
    // larger one now, and goes first when room is needed.
    const PictureTexture& Get(const Picture& picture, float scale, bool isGrey, bool isPassing);
    // Before each new picture of the screen.
    void Begin()
    {
        ++_now;
        Trim();
    }
    // After the graphics card has lost them.
    void Clear() { _textures.clear(); }

private:
    // Of what the last picture has not used, only two megabytes stay: what belongs to another screen is soon read
    // again.
    void Trim();

    Renderer& _renderer;
    PictureLoader& _loader;
    std::map<std::tuple<const Picture*, PictureSize, bool>, PictureTexture> _textures;
    int _now = 0;
};
