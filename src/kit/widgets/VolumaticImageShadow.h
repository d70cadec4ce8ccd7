#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/nodes/Place.h"

// Draws the picture of its node once more, a little lower and darker or lighter: it looks as if it were thick.
class VolumaticImageShadow : public Component
{
public:
    // The picture, which follows its colour. Brightness goes from -1, black, to 1, white.
    static Image& AddImage(Node& parent, const Place& place, std::string picture, float brightness, float shadowLength);

    VolumaticImageShadow(float brightness, float shadowLength) : _brightness(brightness), _shadowLength(shadowLength) {}

    Color ShadowOf(Color color) const;
    void Draw(Canvas& canvas) override;

private:
    const float _brightness;
    const float _shadowLength;
    Service<Pictures> _pictures;
};
