#pragma once

#include "engine/drawing/Graphic.h"

#include <string>

class Pictures;

// A picture that fills from below like a vessel, with a wave on the surface.
class WaveImage : public Graphic
{
public:
    explicit WaveImage(std::string picture) : _name(std::move(picture)) {}

    // How high the water stands in whatever lies behind, 0 to 1. The picture stands in its middle, and one surface goes
    // through both.
    void SetProgress(float progress, float heightBehind);

    void Draw(Canvas& canvas) override;

private:
    const std::string _name;
    Service<Pictures> _pictures;
    // In parts of its own height.
    float _level = 0;
};
