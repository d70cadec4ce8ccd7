#pragma once

#include "engine/drawing/Graphic.h"

#include <string>

class Pictures;

// A picture that fills from below like a vessel, with a wave on the surface.
class WaveImage : public Graphic
{
public:
    explicit WaveImage(std::string picture) : _name(std::move(picture)) {}

    // Sets the water level, from 0 to 1, of the vessel behind this picture, and that vessel's height. The picture is in
    // the vessel's centre and shows the same surface.
    void SetProgress(float progress, float heightBehind);

    void Draw(Canvas& canvas) override;

private:
    const std::string _name;
    Service<Pictures> _pictures;
    // The water level as a fraction of the picture's height.
    float _level = 0;
};
