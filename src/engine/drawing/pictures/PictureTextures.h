#pragma once

#include "engine/drawing/pictures/PictureLoader.h"

#include <map>
#include <memory>
#include <tuple>

struct SDL_Renderer;
struct SDL_Texture;

struct DestroyTexture
{
    void operator()(SDL_Texture* texture) const;
};
using TexturePointer = std::unique_ptr<SDL_Texture, DestroyTexture>;

// A picture in the memory of the graphics card.
struct PictureTexture
{
    TexturePointer Texture;
    int Width = 0;
    int Height = 0;
    // Pixels for each canvas unit.
    float Scale = 1;
    bool IsOpaque = false;
    // It has only been drawn pixel on pixel, which needs no smoothing and takes two thirds of the time.
    mutable bool IsExact = true;
    int LastUse = 0;
};

// Makes textures of pictures when they are first drawn.
class PictureTextures
{
public:
    PictureTextures(SDL_Renderer& renderer, PictureLoader& loader) : _renderer(renderer), _loader(loader) {}

    // Begins to read what will soon be drawn.
    void Prepare(const Picture& picture, float scale, bool isGrey = false);
    // The one that looks best with that many pixels for each canvas unit.
    const PictureTexture& Get(const Picture& picture, float scale, bool isGrey = false);
    // Before each new picture of the screen: forgets large ones that have not been drawn for long, such as scenery that
    // is kept elsewhere or belongs to another screen.
    void Trim();
    // After the graphics card has lost them.
    void Clear() { _textures.clear(); }

private:
    SDL_Renderer& _renderer;
    PictureLoader& _loader;
    std::map<std::tuple<const Picture*, PictureSize, bool>, PictureTexture> _textures;
    int _now = 0;
};
