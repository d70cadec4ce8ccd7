#pragma once

#include "engine/drawing/pictures/PictureLoader.h"
#include "engine/drawing/Renderer.h"

#include <map>
#include <memory>
#include <tuple>

// A fully opaque rectangle of a texture, empty if there is none. Pixels outside it may be opaque as well.
struct SolidPart
{
    SDL_Rect Area{};
    // True for the inside of a shape that is meant to be tinted, for example.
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
    int LastUsedFrame = -1;
};

// Makes textures of pictures when they are first drawn.
class PictureTextures
{
public:
    PictureTextures(Renderer& renderer, PictureLoader& loader) : _renderer(renderer), _loader(loader) {}

    // The texture that looks best at this many pixels per canvas unit. One for a single use is only copied into a
    // snapshot, so it is the first to be freed when memory is needed.
    const PictureTexture& Get(const Picture& picture, float scale, bool isGrey, bool isOneTimeUse);
    // Call this before each frame is drawn.
    void Begin()
    {
        ++_frameNumber;
        Trim();
    }
    // Call this after the graphics card has lost its textures.
    void Clear() { _textures.clear(); }

private:
    // Keeps at most two megabytes of the textures that the last frame did not use. Those of another screen are quickly
    // read again.
    void Trim();

    Renderer& _renderer;
    PictureLoader& _loader;
    std::map<std::tuple<const Picture*, PictureSize, bool>, PictureTexture> _textures;
    int _frameNumber = 0;
};
