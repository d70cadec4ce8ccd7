#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"

// A picture and a text side by side in the middle of their node. Either may be missing; a long text shrinks.
class Caption : public Component
{
public:
    // Both are children of the caption's node.
    Caption(Image* picture, Label* label, float gap) : _picture(picture), _label(label), _gap(gap) {}

    Image* Picture() const { return _picture.Get(); }
    Label* Text() const { return _label.Get(); }

    // The width at which the text need not shrink.
    float NeededWidth() const;
    void OnArrange() override;

private:
    float PictureWidth() const;

    Ref<Image> _picture;
    Ref<Label> _label;
    float _gap;
};
