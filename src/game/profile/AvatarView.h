#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/profile/UserProfile.h"

class AvatarIconView;
class AvatarViewDialogStates;
class ProfileAvatarsConfig;

// A portrait in its round frame, the player's or anybody else's. One that the game does not know is the otter.
class AvatarView : public Component
{
public:
    // The place is that of the frame.
    static AvatarView& Build(Node& parent, const Place& place);
    // It also shows whether the portrait is worn or locked, and its price.
    static AvatarView& BuildWithStates(Node& parent, const Place& place);

    void UpdateView(const ProfileAvatar& avatar);
    // The frame is empty.
    void ResetView();
    // Between the white frame and the portrait.
    void SetBorderColor(Color color) { _border->SetColor(color); }

    void OnCreate() override { UpdateView(_avatar); }

private:
    Service<const ProfileAvatarsConfig> _config;
    Ref<Image> _border;
    Ref<AvatarIconView> _avatarIconView;
    Ref<AvatarViewDialogStates> _states;
    ProfileAvatar _avatar;
};
