#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/profile/UserProfile.h"

// A portrait in its round frame.
class AvatarView : public Component
{
public:
    // The place is that of the frame.
    static AvatarView& Build(Node& parent, const Place& place);

    void SetAvatar(const ProfileAvatar& avatar);
    // Between the white frame and the portrait.
    void SetBorderColor(Color color) { _border->SetColor(color); }

private:
    Ref<Image> _border;
    Ref<Image> _portrait;
};
