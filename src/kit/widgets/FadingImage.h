#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tween.h"

// A picture that turns into another one: the old one fades away over the new one. It adds a node of its own, so it
// comes before what stands on the picture.
class FadingImage : public Component
{
public:
    static FadingImage& AddTo(Node& node, std::string picture);

    const std::string& PictureName() const { return _picture->PictureName(); }
    void Show(std::string picture);
    // The new picture counts at once.
    void FadeTo(std::string picture, float seconds);

private:
    void OnFaded() { _before->GetNode().SetActive(false); }

    Ref<Image> _picture;
    Ref<Image> _before;
    Tween _fading;
};
