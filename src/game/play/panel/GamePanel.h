#pragma once

#include "engine/nodes/Component.h"

// The screen on which levels are played, with the services that only levels need. From back to front:
//
//     Scenery                  sea and beach; the shore lies on the upper edge of the control panel
//     Layout/BoardArea/Board   the words
//     Layout/BoardArea/Strip   where the chosen letters stand, 96 high
//     Layout/ControlPanel      the letters to choose from and the helpers
//     Header, FinalScreen, the modes
//     Entities                 the pool of rows, slots and letters; what flies over the screen flies here
class GamePanel : public Component
{
public:
    static GamePanel& Build(Node& parent);
};
