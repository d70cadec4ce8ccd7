#include "game/profile/AvatarView.h"

#include "kit/widgets/Shapes.h"

#include <array>

namespace
{
// By the ids of the avatars.
constexpr std::array Portraits{"otter",   "axolotl", "bear", "cat",    "octopus", "parrot",
                               "penguin", "puffin",  "seal", "turtle", "walrus",  "whale"};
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
    view._portrait = AddImage(node, Place::Center(place.SizeDelta * PortraitPart), "");
    view.SetAvatar({});
    return view;
}

void AvatarView::SetAvatar(const ProfileAvatar& avatar)
{
    const bool isKnown = avatar.Id >= 0 && size_t(avatar.Id) < Portraits.size();
    _portrait->SetPicture(std::string("creatures/avatar-") + Portraits[isKnown ? size_t(avatar.Id) : 0]);
}
