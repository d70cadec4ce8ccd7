#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/nodes/Place.h"

// Draws the picture of its node a second time, a little lower and darker or lighter, so that it looks thick.
class VolumaticImageShadow : public Component
{
public:
    // Adds a picture with such a shadow, which follows the picture's colour. brightness ranges from -1 (black) to 1
    // (white).
    static Image& AddImage(Node& parent, const Place& place, std::string picture, float brightness, float shadowLength);

    VolumaticImageShadow(float brightness, float shadowLength) : _brightness(brightness), _shadowLength(shadowLength) {}

    Color ShadowOf(Color color) const;
    void Draw(Canvas& canvas) override;

private:
    const float _brightness;
    const float _shadowLength;
    Service<Pictures> _pictures;
};
