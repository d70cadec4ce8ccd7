#include "kit/widgets/Caption.h"

float Caption::PictureWidth() const
{
    const bool isShown = _picture && _picture->GetNode().IsActive() && !_picture->PictureName().empty();
    return isShown ? _picture->GetNode().Size().X : 0;
}

float Caption::NeededWidth() const
{
    const float pictureWidth = PictureWidth();
    const float textWidth = _label ? _label->PreferredSize().X : 0;
    return pictureWidth + textWidth + (pictureWidth > 0 && textWidth > 0 ? _gap : 0);
}

void Caption::OnArrange()
{
    const Vec2 room = GetNode().Size();
    const float pictureWidth = PictureWidth();
    const float width = std::min(NeededWidth(), room.X);
    if (_picture)
        _picture->GetNode().SetPlace(Place::Center(_picture->GetNode().Size(), {(pictureWidth - width) / 2, 0}));
    if (!_label)
        return;
    const float textWidth = pictureWidth > 0 ? width - pictureWidth - _gap : width;
    // One unit more than needed: rounding could otherwise shrink the letters.
    _label->GetNode().SetPlace(Place::Center({textWidth + 1, room.Y}, {(width - textWidth) / 2, 0}));
}
