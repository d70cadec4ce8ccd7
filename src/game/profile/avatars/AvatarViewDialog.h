#pragma once

#include "base/events/Event.h"
#include "game/profile/UserProfile.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AvatarView;

// A portrait that can be chosen.
class AvatarViewDialog : public PoolableUIElement
{
public:
    static constexpr Vec2 Size{192, 192};
    static AvatarViewDialog& Build(Node& parent);

    int AvatarId() const { return _profileAvatar.Id; }
    void UpdateState(const ProfileAvatar& avatar);
    // Passes the portrait as it was before the tap.
    Event<ProfileAvatar> OnClick;

    void OnReset() override;

private:
    Ref<AvatarView> _avatarView;
    ProfileAvatar _profileAvatar;
};
