#include "game/screens/navigation/PageGround.h"

#include "game/widgets/Shapes.h"

void AddPageGround(Node& parent)
{
    Node& ground = parent.AddNode("Ground");
    ground.SetStill(true);
    AddImage(ground, Place::Fill(), "scenes/ground-quiet");
    AddImage(ground, Place::BottomRow(350), "scenes/waves", Colors::ChatWaves[0]);
    AddImage(ground, Place::BottomRow(290), "scenes/waves", Colors::ChatWaves[1]);
}
