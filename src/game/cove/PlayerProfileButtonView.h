#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class IUserProfileProvider;
class PlayerSettings;
struct UserProfile;
class AvatarView;

// The player's portrait at the top of the main menu. Hidden until the level that unlocks profiles, unless the
// configuration shows it earlier.
class PlayerProfileButtonView : public Component, public ILockableElement
{
public:
    static PlayerProfileButtonView& Build(Node& parent, const Place& place);
    void Construct();

    void OnEnable() override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void OnClick();
    void UpdateAvatar(const UserProfile& profile);

    Service<IUserProfileProvider> _profile;
    Service<DialogsManager> _dialogs;
    Service<PlayerSettings> _player;
    Ref<AvatarView> _avatar;
};
