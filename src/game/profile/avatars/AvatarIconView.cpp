#include "game/profile/avatars/AvatarIconView.h"

#include "kit/widgets/Shapes.h"

AvatarIconView& AvatarIconView::Build(Node& parent, const Place& place)
{
    Image& background = AddImage(parent, place, "panels/plain-pill");
    background.SetCornerScale(place.SizeDelta.X / 64);
    auto& view = background.GetNode().Add<AvatarIconView>();
    view._backgroundImage = background;
    view._avatarImage = AddImage(background.GetNode(), Place::Fill(), "");
    view._avatarImage->GetNode().SetName("Portrait");
    view._avatarImage->SetKeepsProportions(true);
    return view;
}

void AvatarIconView::UpdateView(const ProfileAvatarConfigData& entry)
{
    UpdateImages(entry);
    UpdateOffsets(entry);
}

void AvatarIconView::UpdateImages(const ProfileAvatarConfigData& entry)
{
    _backgroundImage->SetColor(entry.BackgroundColor);
    _avatarImage->SetPicture(entry.AvatarSprite);
}

void AvatarIconView::UpdateOffsets(const ProfileAvatarConfigData& entry)
{
    const float size = GetNode().Size().X;
    const Vec2 upperLeft = CalculateOffset({entry.Left, entry.Top}, size);
    const Vec2 lowerRight = CalculateOffset({entry.Right, entry.Bottom}, size);
    _avatarImage->GetNode().SetPlace(Place::Fill(upperLeft.X, upperLeft.Y, lowerRight.X, lowerRight.Y));
}
