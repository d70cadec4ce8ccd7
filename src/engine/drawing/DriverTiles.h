#pragma once

#include <cstdint>
#include <SDL2/SDL_rect.h>
#include <vector>

// The driver that draws with the processor gathers its work in tiles. A tile that holds only boxes is filled five times
// as fast as one in which any other triangle lies, unless the driver is told to begin between the two. That has its
// price as well, so this counts what is lost without.
class DriverTiles
{
public:
    // The driver has begun with all that it had.
    void Clear();
    void Add(const SDL_Rect& area, bool isBox);
    // Of boxes that share a tile with another shape.
    int64_t SlowPixels() const { return _slowPixels; }

private:
    struct Tile
    {
        int BoxPixels = 0;
        bool IsSlow = false;
    };

    // Row after row; only as many rows as were needed.
    std::vector<Tile> _tiles;
    int64_t _slowPixels = 0;
};
