#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/profile/UserProfile.h"

class AvatarIconView;
class AvatarViewDialogStates;
class ProfileAvatarsConfig;

// A portrait in its round frame, of the player or anybody else. Unknown portraits appear as the otter.
class AvatarView : public Component
{
public:
    static AvatarView& Build(Node& parent, const Place& place);
    // It also shows whether the portrait is in use or locked, and its price.
    static AvatarView& BuildWithStates(Node& parent, const Place& place);

    void UpdateView(const ProfileAvatar& avatar);
    // Leaves the frame empty.
    void ResetView();
    // Colours the ring between the white frame and the portrait.
    void SetBorderColor(Color color) { _border->SetColor(color); }

    void OnCreate() override { UpdateView(_avatar); }

private:
    Service<const ProfileAvatarsConfig> _config;
    Ref<Image> _border;
    Ref<AvatarIconView> _avatarIconView;
    Ref<AvatarViewDialogStates> _states;
    ProfileAvatar _avatar;
};
