#include "kit/widgets/Caption.h"

float Caption::PictureWidth() const
{
    const bool isShown = _picture && _picture->GetNode().IsActive() && !_picture->PictureName().empty();
    return isShown ? _picture->GetNode().Size().X : 0;
}

float Caption::NeededWidth() const
{
    const float picture = PictureWidth();
    const float text = _label ? _label->PreferredSize().X : 0;
    return picture + text + (picture > 0 && text > 0 ? _gap : 0);
}

void Caption::OnArrange()
{
    const Vec2 room = GetNode().Size();
    const float picture = PictureWidth();
    const float width = std::min(NeededWidth(), room.X);
    if (_picture)
        _picture->GetNode().SetPlace(Place::Center(_picture->GetNode().Size(), {(picture - width) / 2, 0}));
    if (!_label)
        return;
    const float text = picture > 0 ? width - picture - _gap : width;
    // One unit more than needed: rounding could otherwise shrink the letters.
    _label->GetNode().SetPlace(Place::Center({text + 1, room.Y}, {(width - text) / 2, 0}));
}
