#include "engine/drawing/DriverTiles.h"

#include "engine/drawing/Boxes.h"

#include <utility>

namespace
{
constexpr int TileSide = 64;
constexpr int TilesOfARow = 64;
}

void DriverTiles::Clear()
{
    _tiles.clear();
    _slowPixels = 0;
}

void DriverTiles::Add(const SDL_Rect& anywhere, bool isBox)
{
    const SDL_Rect area = Common(anywhere, {0, 0, TilesOfARow * TileSide, TilesOfARow * TileSide});
    for (int row = area.y / TileSide; row * TileSide < area.y + area.h; ++row)
    {
        _tiles.resize(std::max(_tiles.size(), size_t(row + 1) * TilesOfARow));
        for (int column = area.x / TileSide; column * TileSide < area.x + area.w; ++column)
        {
            Tile& tile = _tiles[size_t(row * TilesOfARow + column)];
            if (isBox)
                tile.BoxPixels += int(Pixels(Common(area, {column * TileSide, row * TileSide, TileSide, TileSide})));
            tile.IsSlow |= !isBox;
            if (tile.IsSlow)
                _slowPixels += std::exchange(tile.BoxPixels, 0);
        }
    }
}
