#pragma once

#include "engine/drawing/Graphic.h"
#include "engine/drawing/pictures/Pictures.h"

#include <string>

// Shows a picture in the area of its node; a panel keeps its corners. White pictures take the colour of the graphic.
class Image : public Graphic
{
public:
    Image() = default;
    explicit Image(std::string picture, Color tint = {}) : Graphic(tint), _name(std::move(picture)) {}
    void Construct();

    // "icons/coin"; empty shows nothing.
    const std::string& PictureName() const { return _name; }
    void SetPicture(std::string name);

    // The mask is a picture that fills the same area. Only what it covers is shown. An empty name removes it.
    void SetMask(std::string name);
    // Gives the node the size of the picture, now or as soon as the picture is known.
    void SetNativeSize();
    // Fits the picture into the area instead of stretching it.
    void SetKeepsProportions(bool keepsProportions) { Set(_keepsProportions, keepsProportions); }
    // Fills the width with copies side by side, one of them in the middle, instead of stretching the picture.
    void SetRepeated(bool isRepeated) { Set(_isRepeated, isRepeated); }
    // Scales the corners of a panel.
    void SetCornerScale(float scale) { Set(_cornerScale, scale); }

    // Shows the picture without its colours, for example when it is locked. Node::SetGrey does this for everything
    // below a node.
    bool IsGrey() const { return _isGrey; }
    void SetGrey(bool isGrey) { Set(_isGrey, isGrey); }

    // The visible part, 0 to 1 from the left. A panel gets narrower, any other picture is cut off.
    float Fill() const { return _fill; }
    void SetFill(float fill) { Set(_fill, std::clamp(fill, 0.f, 1.f)); }

    void Draw(Canvas& canvas) override;

private:
    void FindPicture();

    std::string _name;
    std::string _mask;
    Service<Pictures> _pictures;
    const Picture* _picture = nullptr;
    float _cornerScale = 1;
    float _fill = 1;
    bool _keepsProportions = false;
    bool _isRepeated = false;
    bool _isGrey = false;
    bool _wantsNativeSize = false;
};
