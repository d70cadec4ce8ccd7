#pragma once

#include "engine/drawing/Graphic.h"

// Fills the area of its node with its colour.
class ColorRect : public Graphic
{
public:
    using Graphic::Graphic;
    void Draw(Canvas& canvas) override;
};
