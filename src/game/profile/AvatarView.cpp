#include "game/profile/AvatarView.h"

#include "game/profile/avatars/AvatarIconView.h"
#include "game/profile/avatars/AvatarViewDialogStates.h"
#include "kit/widgets/Shapes.h"

namespace
{
// How much of the frame the portrait fills.
constexpr float PortraitPart = 0.88f;
constexpr float BorderPart = 0.94f;
}

AvatarView& AvatarView::Build(Node& parent, const Place& place)
{
    Node& node = AddImage(parent, place, "panels/avatar-frame").GetNode();
    node.SetName("Avatar");
    auto& view = node.Add<AvatarView>();
    view._border = AddImage(node, Place::Center(place.SizeDelta * BorderPart), "panels/plain-pill");
    view._border->SetCornerScale(place.SizeDelta.X * BorderPart / 64);
    view._avatarIconView = AvatarIconView::Build(node, Place::Center(place.SizeDelta * PortraitPart));
    return view;
}

AvatarView& AvatarView::BuildWithStates(Node& parent, const Place& place)
{
    AvatarView& view = Build(parent, place);
    view._states = AvatarViewDialogStates::AddTo(view.GetNode(), *view._avatarIconView);
    return view;
}

void AvatarView::UpdateView(const ProfileAvatar& avatar)
{
    _avatar = avatar;
    // The services are not there yet while the screen is being laid out; OnCreate calls this again.
    if (!_config)
        return;
    const ProfileAvatarConfigData& entry = _config->GetAvatarData(avatar.Id);
    _avatarIconView->UpdateView(entry);
    if (_states)
        _states->UpdateState(avatar, entry);
}

void AvatarView::ResetView()
{
    _avatarIconView->ResetView();
    if (_states)
        _states->ResetState();
}
