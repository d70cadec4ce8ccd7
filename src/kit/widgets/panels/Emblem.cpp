#include "kit/widgets/panels/Emblem.h"

#include "kit/widgets/Shapes.h"

Image& AddEmblem(Node& panel, float top, float height, std::string sign)
{
    Node& water = AddImage(panel, Place::Top({808, height}, top), "panels/plain", Colors::TileWater).GetNode();
    water.SetName("Emblem");
    AddImage(water, Place::Center({420, height}), "glyphs/glow");
    AddImage(water, Place::BottomLeft({76, 164}, 36), "scenes/kelp");
    AddImage(water, Place::BottomLeft({85, 88}, 100), "scenes/fan-coral");
    AddImage(water, Place::BottomRight({63, 136}, 36), "scenes/kelp");
    AddImage(water, Place::BottomRight({70, 72}, 92), "scenes/fan-violet");
    AddImage(water, Place::TopLeft({28, 28}, 220, 64), "map/bubble-small", Colors::Lagoon);
    AddImage(water, Place::TopLeft({20, 20}, 196, 32), "map/bubble-small", Colors::Lagoon);
    AddImage(water, Place::TopRight({64, 44}, 148, 40), "creatures/fish-sun").SetKeepsProportions(true);
    return AddImage(water, Place::Center({height - 24, height - 24}), std::move(sign));
}
