#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tween.h"

// A picture that can turn into another one: the old one fades out above the new one. It adds a child node, so create it
// before anything that should appear on top of the picture.
class FadingImage : public Component
{
public:
    static FadingImage& AddTo(Node& node, std::string picture);

    const std::string& PictureName() const { return _picture->PictureName(); }
    void Show(std::string picture);
    // PictureName returns the new picture immediately.
    void FadeTo(std::string picture, float seconds);

private:
    void OnFaded() { _oldPicture->GetNode().SetActive(false); }

    Ref<Image> _picture;
    Ref<Image> _oldPicture;
    Tween _fading;
};
